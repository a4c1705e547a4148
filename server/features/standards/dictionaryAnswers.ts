import {
  loadFarmOperationDictionary,
  loadStageNameDictionary,
  loadStandardOptionLists,
} from '../../../src/features/standards/editing/operations'
import { answer } from '../../answer'
import { environments, operationIcon, operationNames, stageNames, standardClasses } from './dictionaries'

/** The words of which users make their standards. */
export const dictionaryAnswers = [
  answer(loadStageNameDictionary, () =>
    Object.entries(stageNames).map(([type, names]) => ({ type, list: names.map((name) => ({ name })) })),
  ),

  answer(loadFarmOperationDictionary, () =>
    Object.entries(operationNames).map(([type, operations]) => ({
      type,
      list: Object.entries(operations).map(([name, icon]) => ({ name, img: operationIcon(icon) })),
    })),
  ),

  answer(loadStandardOptionLists, () => ({
    newStandard: standardClasses.map((key) => ({ key })),
    environment: environments.map((key) => ({ key })),
  })),
]
