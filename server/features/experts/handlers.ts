/*
 * Joins three lists of request handlers into one array, post handlers first.
 */
import { expertHandlers } from './expertHandlers'
import { postHandlers } from './postHandlers'
import { questionHandlers } from './questionHandlers'

export const handlers = [...postHandlers, ...questionHandlers, ...expertHandlers]
