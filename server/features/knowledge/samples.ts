/*
 * Pairs the knowledge operations with example fields, through `sample`. Most ask by the id of one
 * crop, some by the id of an entry, and the symptom search by the crop's name.
 */
import {
  listCropAilments,
  listCropDisorders,
  listCropPrices,
  listCropStandards,
  listCropVarieties,
  listDifficultCases,
  listDiseaseSolutions,
  listFertilizerSolutions,
} from '../../../src/features/knowledge/menu/operations'
import {
  loadCropDeficiencyKnowledge,
  loadCropDifficultCaseKnowledge,
  loadCropDiseaseKnowledge,
  loadCropPestKnowledge,
  loadCropSoilKnowledge,
  loadCropStressKnowledge,
  loadCropVarietyKnowledge,
  loadDiseaseMedicines,
  loadSolutionPlans,
} from '../../../src/features/knowledge/operations'
import { searchSymptomsByCrop } from '../../../src/features/knowledge/symptoms/operations'
import { sample } from '../../sample'

/**
 * Must be the id that 番茄 has among the products, or the samples below ask for another crop.
 */
const tomato = 29

/**
 * The ids 1001 and 1015 are written out too, so they depend on the numbering of the stored
 * entries. In the menu's handlers, typeId 1 leads to diseases and flag 3 to the third of
 * disorderFlags.
 */
export const samples = [
  sample(loadCropDiseaseKnowledge, { cropid: tomato }),
  sample(loadCropPestKnowledge, { cropid: tomato }),
  sample(loadCropSoilKnowledge, { cropid: tomato }),
  sample(loadCropStressKnowledge, { cropid: tomato }),
  sample(loadCropDeficiencyKnowledge, { cropid: tomato }),
  sample(loadCropVarietyKnowledge, { cropid: tomato }),
  sample(loadCropDifficultCaseKnowledge, { cropid: tomato }),
  sample(loadDiseaseMedicines, { diseaseid: 1001 }),
  sample(loadSolutionPlans, { flagInfo: '11115' }),

  sample(listCropPrices, { productId: tomato }),
  sample(listCropStandards, { envirTypeId: '', typeId: '', productId: tomato }),
  sample(listCropVarieties, { productId: tomato }),
  sample(listCropAilments, { typeId: 1, productId: tomato }),
  sample(listCropDisorders, { flag: 3, productId: tomato }),
  sample(listDifficultCases, { diseaseId: '', productId: tomato }),
  sample(listDiseaseSolutions, { productId: tomato, diseaseId: 1001 }),
  sample(listFertilizerSolutions, { solutionId: 1, fertilizId: 1015, flag: 1 }),

  sample(searchSymptomsByCrop, { name: '番茄' }),
]
