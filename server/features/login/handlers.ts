/*
 * Joins the handlers of four modules into one list, in which those for accounts come first.
 */
import { accountHandlers } from './accountHandlers'
import { phoneBindingHandlers } from './phoneBindingHandlers'
import { providerHandlers } from './providerHandlers'
import { smsCodeHandlers } from './smsCodeHandlers'

export const handlers = [...accountHandlers, ...smsCodeHandlers, ...providerHandlers, ...phoneBindingHandlers]
