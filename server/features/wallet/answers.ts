import { accountAnswers } from './account'
import { beanPackageAnswers } from './beanPackages'
import { beanAnswers } from './beans'
import { paymentAnswers } from './payments'
import { promotionAnswers } from './promotion'
import { recordAnswers } from './records'
import { signInAnswers } from './signIn'
import { vipOrderAnswers } from './vipOrders'
import { withdrawalAnswers } from './withdrawals'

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
