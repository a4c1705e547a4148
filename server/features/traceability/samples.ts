import { eq } from 'drizzle-orm'
import * as batches from '../../../src/features/traceability/batches/operations'
import * as codes from '../../../src/features/traceability/codes/operations'
import * as feedback from '../../../src/features/traceability/feedback/operations'
import * as orders from '../../../src/features/traceability/orders/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { users } from '../../tables'
import { packageNamed } from '../wallet/priceList'
import { tracedBatch } from './demo'
import { traceMessages, traceSettings } from './tables'

const traceable = 105
const thirtyForBeans = packageNamed('30个追溯码', 'beans').id

export const samples = [
  sample(batches.getTraceOverview, {}),
  sample(batches.listBatchesByTraceState, {}),
  sample(batches.setBatchShelfState, { plantInfoId: tracedBatch, plantState: 1 }),
  sample(batches.getBatchTraceInfo, { plant_id: tracedBatch }),
  sample(batches.countTraceCodes, {}),
  sample(batches.recordTraceRequestDate, {}, { isAlike: true }),

  sample(codes.getNextTraceCodeNumber, {}),
  sample(codes.activateTraceCodes, { plantInfoId: traceable, starNum: 213318, endNum: 213418 }),
  sample(codes.getTraceCodeHome, {}),
  sample(codes.listTraceActivationRecords, {}),
  sample(codes.listTracePurchaseRecords, {}),
  sample(codes.listTraceCodePackages, {}),
  sample(codes.addTraceCodeOrder, {
    consumevalue: 120,
    tracecodevalue: 30,
    consumesetmealid: thirtyForBeans,
    consumeinfo: '30个追溯码',
    consumetype: 3,
    ispaysuccess: 1,
  }),

  sample(feedback.getTracePageSettings, async (db) => {
    await db.insert(traceSettings).values({ userId: demoUser.id, showsShop: false })
    return {}
  }),
  sample(feedback.saveTracePageSettings, { enterprise: 0, shop: 1, words: 0, phone: 1 }),
  sample(feedback.listTraceMessages, {}),
  sample(
    feedback.addTraceMessage,
    { userid: '', info: '辣椒很新鲜', ip: '', plantinfoid: String(tracedBatch) },
    { mayChange: [traceMessages] },
  ),

  sample(orders.listTraceCodeOrders, { isshowshop: 1 }),
  sample(orders.shipTraceCodes, async (db) => {
    await db.update(users).set({ isAdministrator: true }).where(eq(users.id, demoUser.id))
    return { orderId: 1002, userid: demoUser.id, starNum: '213518', endNum: '213548' }
  }),
]
