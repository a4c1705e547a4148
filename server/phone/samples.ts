/*
 * Pairs operations of the phone and of the shell with an input to call each with. The input is a
 * plain object, or a function of the database where it has to be made first.
 */
import {
  describePosition,
  findAddress,
  findFrameRefusal,
  identifyUser,
  listLoginProviders,
  payOrder,
} from '../../src/runtime/phone/operations'
import { checkAppUpdate } from '../../src/shell/operations'
import { sample } from '../sample'
import { signOrder } from './payments'

/**
 * Only `payOrder` takes it, signed by `signOrder`.
 */
const order = { out_trade_no: '202701010800000000000001', subject: '农豆', money: '10.00' }

export const samples = [
  sample(checkAppUpdate, { version: '100' }, { code: 0 }),
  sample(listLoginProviders, {}),
  sample(identifyUser, { provider: 'weixin', agreed: true }),
  sample(payOrder, async (db) => ({ provider: 'alipay', order: await signOrder(db, order) })),
  sample(describePosition, { longitude: 118.79, latitude: 36.86 }),
  sample(findAddress, { address: '山东省潍坊市寿光市' }),
  // Addresses in the servers' own network are refused (SSRF).
  sample(findFrameRefusal, { address: 'http://127.0.0.1/' }),
]
