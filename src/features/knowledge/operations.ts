import { openOperation } from '@/shell/operation'

const service = { server: 'app', path: '/service/api' } as const

/** A pest, as a crop's list shows it. */
export interface PestRow {
  bname: string
  symptom: string
  diseaserule: string
  farmemethod: string
  img_List: { photopath: string }[]
  diseaseid: number | string
}

export const loadCropPestKnowledge = openOperation<
  { cropid: number | string },
  { taVelo_diseaseInfosBycate: { crops_List: PestRow[] } | '' }
>({ ...service, key: 6010802 })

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
