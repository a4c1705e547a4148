/*
 * Joins three lists of answers into one array, post answers first.
 */
import { expertAnswers } from './expertAnswers'
import { postAnswers } from './postAnswers'
import { questionAnswers } from './questionAnswers'

export const answers = [...postAnswers, ...questionAnswers, ...expertAnswers]
