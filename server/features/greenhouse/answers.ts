/*
 * Joins the answers of six greenhouse modules into one flat list; a further module has to be
 * spread here to be included.
 */
import { automationAnswers } from './automationAnswers'
import { controllerAnswers } from './controllerAnswers'
import { creationAnswers } from './creationAnswers'
import { fertigationAnswers } from './fertigationAnswers'
import { listAnswers } from './listAnswers'
import { relayAnswers } from './relayAnswers'

export const answers = [
  ...listAnswers,
  ...creationAnswers,
  ...controllerAnswers,
  ...fertigationAnswers,
  ...relayAnswers,
  ...automationAnswers,
]
