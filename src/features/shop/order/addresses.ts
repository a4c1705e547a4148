import { computed, reactive, ref } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { storage } from '@/runtime/phone/storage'
import { ask } from '@/shell/ask'
import { resultOf } from '@/shell/operation'
import { listShippingAddresses, type ShippingAddress } from '../operations'

/** Holds a list of the one address that was picked last on this phone. */
const addressHistory = 'addressHistory'

export type Addresses = ReturnType<typeof useAddresses>

/** Where the user can have something sent to. */
export function useAddresses() {
  const list = ref<ShippingAddress[]>([])
  const chosen = ref<ShippingAddress>()
  const recentId = ref<number>()
  /** Nobody sees an address that somebody else picked on this phone. */
  const recent = computed(() => list.value.find(({ id }) => id === recentId.value))

  async function load() {
    recentId.value = storage.get(addressHistory)[0]?.id
    const response = await ask(listShippingAddresses).catch(() => undefined)
    if (!response) return toast('获取地址列表失败')
    list.value = resultOf(response.data)?.list ?? []
    chosen.value = recent.value ?? chosen.value
  }

  function choose(address: ShippingAddress) {
    chosen.value = address
    storage.set(addressHistory, [address])
  }

  return reactive({ list, chosen, recent, load, choose })
}
