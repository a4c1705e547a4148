import { openOperation } from '@/shell/operation'

// The same knowledge as the app server's, in the words of the server that a crop's menu asks.
const iot = { server: 'iot', untimed: true } as const

interface OfCrop {
  productId: number | string
}

/** What a market paid last. */
export interface CropPrice {
  id: number
  market: string
  type2Name: string
  /** Yuan for a kilogram. */
  price: number
  time_string: string
}

export const listCropPrices = openOperation<OfCrop, CropPrice[]>({ ...iot, path: '/price/province' })

export interface CropStandard {
  id: number
  productId: number
  name: string
  type: string
  envirType: string
  /** How many days it takes from the first work to the last harvest. */
  allDay: number
}

export const listCropStandards = openOperation<OfCrop & { envirTypeId: ''; typeId: '' }, CropStandard[]>({
  ...iot,
  path: '/standard',
})

export interface Variety {
  id: number
  name: string
  imgs: string[]
  varhabit: string
  vargrowth: string
  varfeature: string
}

export const listCropVarieties = openOperation<OfCrop, Variety[]>({ ...iot, path: '/cropvarinfo' })

/** A disease or a pest. */
export interface Ailment {
  id: number
  name: string
  imgs: string[]
  /** What it looks like, when it breaks out, and what helps besides medicines. */
  diseaseorigin: string
  diseaserule: string
  farmemethod: string
}

/** Diseases under 1, pests under 3. */
export const listCropAilments = openOperation<OfCrop & { typeId: 1 | 3 }, Ailment[]>({
  ...iot,
  path: '/tavelo/disease',
})

/** Something that soil, stress or a lack of food has done. */
export interface Disorder {
  id: number
  solutionid: number
  name: string
  path: string
  /** The remedy, in a few words. */
  disName: string
  /** How to know it and its cause, and what to do about it. */
  point: string
  detail: string
}

/** Soil under 1, stress under 2, deficiencies under 3. */
export type DisorderFlag = 1 | 2 | 3

export const listCropDisorders = openOperation<OfCrop & { flag: DisorderFlag }, Disorder[]>({
  ...iot,
  path: '/fertiliz',
})

export interface DifficultCase {
  id: number
  name: string
  path: string
  abs: string
}

export const listDifficultCases = openOperation<OfCrop & { diseaseId: '' }, DifficultCase[]>({
  ...iot,
  path: '/difficult',
})

export interface ControlMedicine {
  contents: string
  controlagent: string
  medication: string
  poisonrate: string
  dosage: string
}

export const listDiseaseSolutions = openOperation<OfCrop & { diseaseId: number | string }, ControlMedicine[]>({
  ...iot,
  path: '/disease/solution',
})

/** `mode` says how it is applied. */
export const listFertilizerSolutions = openOperation<
  { solutionId: number | string; fertilizId: number | string; flag: DisorderFlag },
  { mode: string; detail: string }[]
>({ ...iot, path: '/fertiliz/solution' })
