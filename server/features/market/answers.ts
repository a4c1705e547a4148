/*
 * Joins the quote, subscription and market answers into one list, in that order.
 */
import { marketAnswers } from './marketAnswers'
import { quoteAnswers } from './quoteAnswers'
import { subscriptionAnswers } from './subscriptionAnswers'

export const answers = [...quoteAnswers, ...subscriptionAnswers, ...marketAnswers]
