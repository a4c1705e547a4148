import {
  loadFarmOperationDictionary,
  loadStageNameDictionary,
  loadStandardOptionLists,
} from '../../../src/features/standards/editing/operations'
import { handle } from '../../handler'
import { environments, operationIcon, operationNames, stageNames, standardClasses } from './dictionaries'

/** The words of which users make their standards. */
export const dictionaryHandlers = [
  handle(loadStageNameDictionary, () =>
    Object.entries(stageNames).map(([type, names]) => ({ type, list: names.map((name) => ({ name })) })),
  ),

  handle(loadFarmOperationDictionary, () =>
    Object.entries(operationNames).map(([type, operations]) => ({
      type,
      list: Object.entries(operations).map(([name, icon]) => ({ name, img: operationIcon(icon) })),
    })),
  ),

  handle(loadStandardOptionLists, () => ({
    newStandard: standardClasses.map((key) => ({ key })),
    environment: environments.map((key) => ({ key })),
  })),
]
