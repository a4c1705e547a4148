/*
 * Joins the answers of four modules into one list, in which accounts come first.
 */
import { accountAnswers } from './accountAnswers'
import { phoneBindingAnswers } from './phoneBindingAnswers'
import { providerAnswers } from './providerAnswers'
import { smsCodeAnswers } from './smsCodeAnswers'

export const answers = [...accountAnswers, ...smsCodeAnswers, ...providerAnswers, ...phoneBindingAnswers]
