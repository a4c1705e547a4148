/*
 * Joins the handlers of the five topics into one flat list, keeping the order within each topic.
 */
import { articleHandlers } from './articleHandlers'
import { discoverHandlers } from './discoverHandlers'
import { guidanceHandlers } from './guidanceHandlers'
import { noticeHandlers } from './noticeHandlers'
import { policyHandlers } from './policyHandlers'

export const handlers = [
  ...articleHandlers,
  ...discoverHandlers,
  ...guidanceHandlers,
  ...noticeHandlers,
  ...policyHandlers,
]
