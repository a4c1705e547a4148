/*
 * Joins the handlers of timelines, offers, the hub and publishing into one exported list.
 */
import { hubHandlers } from './hubHandlers'
import { offerHandlers } from './offerHandlers'
import { publishHandlers } from './publishHandlers'
import { timelineHandlers } from './timelineHandlers'

export const handlers = [...timelineHandlers, ...offerHandlers, ...hubHandlers, ...publishHandlers]
