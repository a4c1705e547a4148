/*
 * Passes the imported taskAnswers on unchanged, under the name answers.
 */
import { taskAnswers } from './taskAnswers'

export const answers = taskAnswers
