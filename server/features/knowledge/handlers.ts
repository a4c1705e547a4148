/*
 * Joins three handler lists into one: types, then menus, then symptoms.
 */
import { menuHandlers } from './menuHandlers'
import { symptomHandlers } from './symptomHandlers'
import { typeHandlers } from './typeHandlers'

export const handlers = [...typeHandlers, ...menuHandlers, ...symptomHandlers]
