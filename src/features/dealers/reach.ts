import { PayHelper } from '@/components/purchase/PayHelper'
import { payWithBeans } from '@/components/purchase/payWithBeans'
import { tellUser } from '@/runtime/feedback/dialog'
import { openPage } from '@/runtime/pages/stack'
import { arrived } from '@/runtime/phone/failure'
import { ask } from '@/shell/ask'
import { asUser } from '@/shell/asUser'
import { markDealer, type Dealer } from './operations'

export const openDealer = ({ id }: Dealer) =>
  openPage('/pages/services/search/procurement/selectProcurementInfo', { id })

/** The user finds those whom they have seen in their history. */
export function openAndNote(dealer: Dealer) {
  void ask(markDealer, { channelId: dealer.id, type: 1 })
  return openDealer(dealer)
}

const pay = () => payWithBeans('channel_look_bean_add')

export const openForBeans = (dealer: Dealer) =>
  asUser(async () => {
    // Nobody pays for a page that the network then keeps back.
    await arrived(import('./DealerPage.vue'))
    if (await pay()) await openAndNote(dealer)
  })

export const callForBeans = ({ contactPhone }: Dealer) =>
  asUser(async () => {
    if (!(await pay())) return
    const outcome = await PayHelper.callPhone(contactPhone)
    // They have paid for the number, whatever their phone does with it.
    if (outcome === -1) await tellUser('请拨打这个号码', contactPhone)
  })
