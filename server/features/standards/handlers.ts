/*
 * Joins the handlers of this feature into one list; a new group has to be spread here to be part
 * of it.
 */
import { cropHandlers } from './cropHandlers'
import { dictionaryHandlers } from './dictionaryHandlers'
import { farmWorkHandlers } from './farmWorkHandlers'
import { libraryHandlers } from './libraryHandlers'
import { stageHandlers } from './stageHandlers'
import { standardHandlers } from './standardHandlers'

export const handlers = [
  ...cropHandlers,
  ...standardHandlers,
  ...libraryHandlers,
  ...stageHandlers,
  ...farmWorkHandlers,
  ...dictionaryHandlers,
]
