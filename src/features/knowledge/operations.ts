import { openOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api' } as const

export interface OfCrop {
  cropid: number | string
}

/** All that is known of one kind arrives at once, in a container that only this kind has. */
interface Container<Row> {
  crops_List: Row[]
}

/** A disease or a pest. */
export interface AilmentRow {
  bname: string
  symptom: string
  diseaserule: string
  farmemethod: string
  img_List: { photopath: string }[]
  diseaseid: number | string
}

export const loadCropDiseaseKnowledge = openOperation<
  OfCrop,
  { taVelo_disease_photosinfosInfo: Container<AilmentRow> }
>({ ...service, key: 6010801 })

export const loadCropPestKnowledge = openOperation<OfCrop, { taVelo_diseaseInfosBycate: Container<AilmentRow> }>({
  ...service,
  key: 6010802,
})

/** What soil, stress or a lack of food does to a crop. */
export interface DisorderRow {
  bname: string
  aname: string
  /** The remedy, in a few words. */
  disName: string
  /** What it looks like; of soil only the number of plans, and what it looks like stands beside it. */
  varforster: string
  symptom?: string
  /** Its cause, and what to do about it. */
  vargrowth: string
  varfeature: string
  photopath: string
  /** Run together, they name it to `loadSolutionPlans`. */
  flag: string
  solutionId: string
  bid: string
}

export const loadCropSoilKnowledge = openOperation<OfCrop, { taVelo_SoilInfo: Container<DisorderRow> }>({
  ...service,
  key: 60110,
})
export const loadCropStressKnowledge = openOperation<OfCrop, { taVelo_fertiliz_by_flagInfo: Container<DisorderRow> }>({
  ...service,
  key: 60109,
})
export const loadCropDeficiencyKnowledge = openOperation<
  OfCrop,
  { taVelo_fertiliz_by_flagTInfo: Container<DisorderRow> }
>({ ...service, key: 6010901 })

export interface VarietyRow {
  aname: string
  varhabit: string
  vargrowth: string
  varfeature: string
  imaurl: string
}

export const loadCropVarietyKnowledge = openOperation<OfCrop, { taVelo_CropVarInfos: Container<VarietyRow> }>({
  ...service,
  key: 6010804,
})

export interface DifficultCaseRow {
  bname: string
  keyword: string
  abs: string
  photopath: string
}

export const loadCropDifficultCaseKnowledge = openOperation<
  OfCrop,
  { taVelo_DifficultDisInfo: Container<DifficultCaseRow> }
>({ ...service, key: 6010803 })

/** What helps against a disease or a pest. Pages run the parts of the label together. */
export interface MedicineRow {
  contents: string
  activeIngredient: string
  dosageform: string
  poisonrate: string
  dosage: string
}

export const loadDiseaseMedicines = openOperation<
  { diseaseid: number | string },
  { taVelo_DiseasePhotosInfo: { crops_List: MedicineRow[] } | '' }
>({ ...service, key: 60112 })

/** What helps against trouble with soil, stress or food, by the way in which it is applied. */
export interface SolutionPlan {
  Mode: string
  solu_List: { detail: string }[]
}

/** `flagInfo` runs together what the entry's list row says of it: `flag`, `solutionId` and `bid`. */
export const loadSolutionPlans = openOperation<
  { flagInfo: string },
  { taVelo_FertilizSolution: { Mode_List: SolutionPlan[] } | '' }
>({ ...service, key: 60111 })
