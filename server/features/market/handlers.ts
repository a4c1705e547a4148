/*
 * Joins the quote, subscription and market handlers into one list.
 */
import { marketHandlers } from './marketHandlers'
import { quoteHandlers } from './quoteHandlers'
import { subscriptionHandlers } from './subscriptionHandlers'

export const handlers = [...quoteHandlers, ...subscriptionHandlers, ...marketHandlers]
