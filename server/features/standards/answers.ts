/*
 * Joins the answers of the separate parts of this feature into one list, in the order in which
 * they are spread below.
 */
import { cropAnswers } from './cropAnswers'
import { dictionaryAnswers } from './dictionaryAnswers'
import { farmWorkAnswers } from './farmWorkAnswers'
import { libraryAnswers } from './libraryAnswers'
import { stageAnswers } from './stageAnswers'
import { standardAnswers } from './standardAnswers'

export const answers = [
  ...cropAnswers,
  ...standardAnswers,
  ...libraryAnswers,
  ...stageAnswers,
  ...farmWorkAnswers,
  ...dictionaryAnswers,
]
