import { accountAnswers } from './accounts'
import { phoneBindingAnswers } from './phoneBinding'
import { providerAnswers } from './providers'
import { smsCodeAnswers } from './smsCodes'

export const answers = [...accountAnswers, ...smsCodeAnswers, ...providerAnswers, ...phoneBindingAnswers]
