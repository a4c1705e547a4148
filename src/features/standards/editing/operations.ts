import { openOperation, personalOperation } from '@/shell/operation'
import type { PictureNameList } from '@/shell/pictures'
import type { PersonalStandard, ProductId, StandardStage } from '../operations'

const own = { server: 'app', path: '/myplant/api' } as const

/** Words to choose from, by kind. */
export interface DictionaryGroup<Entry> {
  type: string
  list: Entry[]
}

export const loadStageNameDictionary = openOperation<object, DictionaryGroup<{ name: string }>[]>({
  ...own,
  key: 61034,
})

export const loadFarmOperationDictionary = openOperation<object, DictionaryGroup<{ name: string; img: string }>[]>({
  ...own,
  key: 61041,
})

/** The classes and the environments that a standard can have. Their places, counted from 1, are their ids. */
export const loadStandardOptionLists = openOperation<
  object,
  { newStandard: { key: string }[]; environment: { key: string }[] }
>({ ...own, key: 61052 })

/** A product of the user's own, with its stages and standards. */
export const loadPersonalProduct = personalOperation<
  { productid: ProductId },
  {
    standardList: {
      product_id: number
      show_name: string
      xname: string
      img: string
      lifeList: StandardStage[]
      standardList: PersonalStandard[] | ''
    }
    /** The crop of the catalogue that it copies. */
    ref_product_id: number | ''
  }
>({ ...own, key: 61021, user: 'uid' })

/** What a standard is called and written for. */
export interface StandardHeader {
  type: string
  typeid: number
  envirtype: string
  envirtypeid: number
  name: string
}

/** Creates a standard, or changes what is sent of the one that `sid` names, and gives its id. */
export const saveStandardHeader = personalOperation<
  {
    /** "add", like none at all, asks for a new one. */
    sid?: number | string
    caozuoType?: '1' | '2'
    productid: ProductId
  } & Partial<StandardHeader>,
  number
>({ ...own, key: 61051, user: 'userid', changes: 'correctable' })

/** What a crop wants of one factor in a stage. */
export interface FactorRange {
  ename: string
  eid: number | string
  emin: number | string
  emax: number | string
}

/** As it was loaded, or as a form holds it. */
export interface LoadedStage {
  lname: string
  lday: number | string
  lsort: number | string
  envirList: FactorRange[]
}

export const loadStage = personalOperation<{ lifeid: number | string }, LoadedStage>({
  ...own,
  key: 61030,
  user: 'uid',
})

/** Besides these, a stage carries the bounds of its factors under the names that `factors` has for them. */
export type StageValues = {
  name: string
  day: number | string
  sort: number | string
} & Record<string, number | string>

interface StageAddress {
  lifeid: number | string
  type: 1
  productid: ProductId
}

export const addStage = personalOperation<StageAddress & StageValues, number>({
  ...own,
  key: '61032',
  user: 'userid',
  changes: 'correctable',
})
/** What isn't sent stays as it is, here and below. */
export const updateStage = personalOperation<StageAddress & Partial<StageValues>, number>({
  ...own,
  key: '61036',
  user: 'userid',
  changes: 'repeatable',
})

/** Work that a stage asks for, with everything that is known of it. */
export interface FarmOperation {
  /** 农艺, 植保 or 土壤. */
  type: string
  opion: string
  cycle: number | string
  hours: number | string
  thumb: PictureNameList
  machine: string
  /** What is put in, such as fertilizer. */
  trp: string
  ask: string
}

export type OperationFields = FarmOperation & { start: number | string; end: number | string }

export const addFarmOperation = personalOperation<
  OperationFields & {
    lifeid: number | string
    standardid: number | string
    productid: ProductId
  },
  number
>({ ...own, key: 61040, user: 'userid', changes: 'correctable', untimed: true })

export const loadFarmOperation = personalOperation<
  { rid: number | string; productid: ProductId },
  FarmOperation & { START: number; END: number }
>({ ...own, key: 61043, user: 'userid', untimed: true })

export const updateFarmOperation = personalOperation<
  Partial<OperationFields> & { rid: number | string; productid: ProductId },
  string
>({ ...own, key: 61044, user: 'userid', changes: 'repeatable', untimed: true })

export const deleteFarmOperation = personalOperation<{ productid: ProductId; rid: number | string }, string>({
  ...own,
  key: 61042,
  user: 'uid',
  changes: 'once',
})
