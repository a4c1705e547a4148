import { conditionText, measures, type Condition } from '../rules'

/** A condition as an editor holds it. One that isn't chosen keeps its threshold for when it is chosen again. */
export interface EditedCondition extends Condition {
  isChosen: boolean
}

/** One for every measure, with the given ones chosen. */
export const editConditions = (conditions: Condition[] = []): EditedCondition[] =>
  measures.map(({ key }) => {
    const given = conditions.find((condition) => condition.key === key)
    return { isAbove: true, threshold: 0, ...given, key, isChosen: Boolean(given) }
  })

export const neverMet = (condition: Condition) => `“${conditionText(condition)}”不会出现，请移动滑块换一个数值`
