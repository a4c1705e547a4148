import type { Database } from '../../database'
import { sendMessage } from '../messages/sendMessage'

/** A receipt in the buyer's inbox. A membership has a message of its own. */
export const tellBuyer = (transaction: Database, userId: number, bought: string, order: string, paidAt: Date) =>
  sendMessage(
    transaction,
    userId,
    {
      kind: '4',
      title: '购买成功',
      content: `您购买了${bought}，可以在账户里查看。`,
      link: '/pages/my/account/account',
      about: `order ${order}`,
    },
    paidAt,
  )
