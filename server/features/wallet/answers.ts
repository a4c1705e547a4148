import { accountAnswers } from './account'
import { beanAnswers } from './beans'
import { paymentAnswers } from './payments'
import { promotionAnswers } from './promotion'
import { purchaseAnswers } from './purchases'
import { recordAnswers } from './records'
import { signInAnswers } from './signIn'
import { vipOrderAnswers } from './vipOrders'
import { withdrawalAnswers } from './withdrawals'

export const answers = [
  ...accountAnswers,
  ...recordAnswers,
  ...beanAnswers,
  ...purchaseAnswers,
  ...paymentAnswers,
  ...vipOrderAnswers,
  ...signInAnswers,
  ...withdrawalAnswers,
  ...promotionAnswers,
]
