import { measures, type Condition } from '../rules'

/** A condition as an editor holds it. One that isn't chosen keeps its threshold for when it is chosen again. */
export interface EditedCondition extends Condition {
  isChosen: boolean
}

/** One for every measure, with the given ones chosen. */
export const editConditions = (conditions: Condition[] = []): EditedCondition[] =>
  measures.map(({ key, usual }) => {
    const given = conditions.find((condition) => condition.key === key)
    return { ...usual, ...given, key, isChosen: Boolean(given) }
  })
