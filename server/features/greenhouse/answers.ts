import { automationAnswers } from './automationAnswers'
import { relayAnswers } from './relayAnswers'

export const answers = [...relayAnswers, ...automationAnswers]
