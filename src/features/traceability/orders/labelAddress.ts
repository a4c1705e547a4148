/*
 * Keeps the user's shipping addresses in reactive state: loading fills the list, and the chosen
 * address is read off it by its `takesLabels` flag.
 */
import { computed, reactive, ref } from 'vue'
import type { Addresses } from '@/components/address/addresses'
import { listShippingAddresses, sendLabelsTo, type ShippingAddress } from '@/features/shop/operations'
import { fetchResult } from '@/shell/ask'
import { orSayWhy, succeeds } from '@/shell/orSayWhy'

/** The user's shipping addresses, of which the chosen one gets their printed trace codes. */
export function useLabelAddress(): Addresses {
  const list = ref<ShippingAddress[]>([])
  const chosen = computed(() => list.value.find(({ takesLabels }) => takesLabels))

  async function load() {
    const found = await orSayWhy(fetchResult(listShippingAddresses), '获取地址列表失败')
    // A failed fetch keeps the list that is already there.
    if (found) list.value = found.list
  }

  async function choose({ id }: ShippingAddress) {
    // The choice is made on the servers, so `chosen` moves only with the reload.
    if (await succeeds(fetchResult(sendLabelsTo, { addressId: id }))) await load()
  }

  return reactive({ list, chosen, load, choose })
}
