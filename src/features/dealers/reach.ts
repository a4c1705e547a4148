import { asBuyer } from '@/components/purchase/asBuyer'
import { PayHelper } from '@/components/purchase/PayHelper'
import { payWithBeans } from '@/components/purchase/payWithBeans'
import { tellUser } from '@/runtime/feedback/dialog'
import { openPage } from '@/runtime/pages/stack'
import { arrived } from '@/runtime/phone/failure'
import { ask } from '@/shell/ask'
import { markDealer, type Dealer } from './operations'

export const openDealer = ({ id }: Dealer) =>
  openPage('/pages/services/search/procurement/selectProcurementInfo', { id })

/** The user finds those whom they have seen in their history. */
export function openAndNote(dealer: Dealer) {
  void ask(markDealer, { channelId: dealer.id, type: 1 })
  return openDealer(dealer)
}

const look = 'channel_look_bean_add'

export const openForBeans = (dealer: Dealer) =>
  asBuyer(look, async () => {
    // The page is loaded before it is paid for, in case the network fails.
    await arrived(import('./DealerPage.vue'))
    if (await payWithBeans(look)) await openAndNote(dealer)
  })

export const callForBeans = ({ contactPhone }: Dealer) =>
  asBuyer(look, async () => {
    if (!(await payWithBeans(look))) return
    const outcome = await PayHelper.callPhone(contactPhone)
    // They have paid for the number, whatever their phone does with it.
    if (outcome === -1) await tellUser('请拨打这个号码', contactPhone)
  })
