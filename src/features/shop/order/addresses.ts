import { computed, reactive, ref } from 'vue'
import type { Addresses } from '@/components/address/addresses'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { listShippingAddresses, type ShippingAddress } from '../operations'

/** Holds a list of the one address that was picked last on this phone. */
const addressHistory = 'addressHistory'

/** Where the user can have something sent to. */
export function useAddresses(): Addresses {
  const list = ref<ShippingAddress[]>([])
  const chosen = ref<ShippingAddress>()
  const recentId = ref<number>()
  /** Kept by user id, so that the next user of the phone doesn't see it. */
  const recent = computed(() => list.value.find(({ id }) => id === recentId.value))

  async function load() {
    recentId.value = storage.get(addressHistory)[0]?.id
    const found = await orSayWhy(fetchResult(listShippingAddresses), '获取地址列表失败')
    if (!found) return
    list.value = found.list
    chosen.value = recent.value ?? chosen.value
  }

  function choose(address: ShippingAddress) {
    chosen.value = address
    storage.set(addressHistory, [address])
  }

  return reactive({ list, chosen, recent, load, choose })
}
