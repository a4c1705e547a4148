/*
 * Joins three lists of answers into one: types, then menus, then symptoms.
 */
import { menuAnswers } from './menuAnswers'
import { symptomAnswers } from './symptomAnswers'
import { typeAnswers } from './typeAnswers'

export const answers = [...typeAnswers, ...menuAnswers, ...symptomAnswers]
