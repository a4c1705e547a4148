import { beanAnswers } from './beans'
import { paymentAnswers } from './payments'

export const answers = [...beanAnswers, ...paymentAnswers]
