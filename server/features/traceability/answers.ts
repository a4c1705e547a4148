import { batchAnswers } from './batchAnswers'
import { codeAnswers } from './codeAnswers'
import { feedbackAnswers } from './feedbackAnswers'
import { orderAnswers } from './orderAnswers'

export const answers = [...batchAnswers, ...codeAnswers, ...feedbackAnswers, ...orderAnswers]
