import { batchHandlers } from './batchHandlers'
import { codeHandlers } from './codeHandlers'
import { feedbackHandlers } from './feedbackHandlers'
import { orderHandlers } from './orderHandlers'

export const handlers = [...batchHandlers, ...codeHandlers, ...feedbackHandlers, ...orderHandlers]
