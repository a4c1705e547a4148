/*
 * Joins the answer lists of the wallet's parts into one flat list, in the order written here; an
 * answer added to one of these parts is included without a change in this place.
 */
import { accountAnswers } from './accountAnswers'
import { beanPackageAnswers } from './beanPackageAnswers'
import { beanAnswers } from './beanAnswers'
import { paymentAnswers } from './paymentAnswers'
import { promotionAnswers } from './promotionAnswers'
import { recordAnswers } from './recordAnswers'
import { signInAnswers } from './signInAnswers'
import { vipOrderAnswers } from './vipOrderAnswers'
import { withdrawalAnswers } from './withdrawalAnswers'

export const answers = [
  ...accountAnswers,
  ...recordAnswers,
  ...beanAnswers,
  ...beanPackageAnswers,
  ...paymentAnswers,
  ...vipOrderAnswers,
  ...signInAnswers,
  ...withdrawalAnswers,
  ...promotionAnswers,
]
