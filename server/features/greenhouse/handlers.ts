/*
 * Joins the greenhouse feature's six handler groups into one flat array, so a handler added to a
 * group is included here without further change.
 */
import { automationHandlers } from './automationHandlers'
import { controllerHandlers } from './controllerHandlers'
import { creationHandlers } from './creationHandlers'
import { fertigationHandlers } from './fertigationHandlers'
import { listHandlers } from './listHandlers'
import { relayHandlers } from './relayHandlers'

export const handlers = [
  ...listHandlers,
  ...creationHandlers,
  ...controllerHandlers,
  ...fertigationHandlers,
  ...relayHandlers,
  ...automationHandlers,
]
