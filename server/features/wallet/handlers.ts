/*
 * Joins the handler lists of the wallet's parts into one flat list, in the order written here, so
 * that whoever serves them needs only this one import.
 */
import { accountHandlers } from './accountHandlers'
import { beanPackageHandlers } from './beanPackageHandlers'
import { beanHandlers } from './beanHandlers'
import { paymentHandlers } from './paymentHandlers'
import { promotionHandlers } from './promotionHandlers'
import { recordHandlers } from './recordHandlers'
import { signInHandlers } from './signInHandlers'
import { vipOrderHandlers } from './vipOrderHandlers'
import { withdrawalHandlers } from './withdrawalHandlers'

export const handlers = [
  ...accountHandlers,
  ...recordHandlers,
  ...beanHandlers,
  ...beanPackageHandlers,
  ...paymentHandlers,
  ...vipOrderHandlers,
  ...signInHandlers,
  ...withdrawalHandlers,
  ...promotionHandlers,
]
