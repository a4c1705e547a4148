import { grantBeans } from '../../../src/features/wallet/operations'
import { chargeBeans, createPaymentOrder, queryPaymentResult } from '../../../src/shell/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { priceList } from './priceList'
import { paymentOrders } from './tables'

const packageId = priceList.find(({ currency }) => currency === 'yuan')!.id!

async function unpaidOrder(db: Database) {
  const order = { number: '202701010800000000000001', packageId, subject: '农豆', money: 10 }
  await db.insert(paymentOrders).values({ ...order, userId: demoUser.id, createdAt: new Date() })
  return { orderon: order.number }
}

export const samples = [
  sample(chargeBeans, { businessTag: 'experts_question_add' }),
  sample(grantBeans, { businessTag: 'task_get_nong_bean' }),
  sample(createPaymentOrder, {
    ...{ setmealid: packageId, money: 10, body: '农豆', subject: '农豆' },
    ...{ buytime: 30, consumeType: 1, IP: '127.0.0.1' },
  }),
  sample(queryPaymentResult, unpaidOrder, { code: 113 }),
]
