import { hubHandlers } from './hubHandlers'
import { offerHandlers } from './offerHandlers'
import { timelineHandlers } from './timelineHandlers'

export const handlers = [...timelineHandlers, ...offerHandlers, ...hubHandlers]
