import { articleAnswers } from './articleAnswers'

export const answers = articleAnswers
