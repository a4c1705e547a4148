import { personalOperation } from '@/shell/operation'
import type { PersonalStandard, ProductId, StandardStage } from '../operations'

const own = { server: 'app', path: '/myplant/api' } as const

/** A crop of the user's own, as their list shows it. */
export interface PersonalProduct {
  id: number
  product_id: ProductId
  show_name: string
  /** The name of an upload, or a path among the catalogue's pictures. */
  thumb_two: string
  standard_num: number
}

/** Ten to a page, counted from 0. */
export const listPersonalProducts = personalOperation<{ pageIndex: number }, PersonalProduct[]>({
  ...own,
  key: 61020,
  user: 'uid',
})

/** Gives the new product's id. */
export const createPersonalProduct = personalOperation<
  { name: string; xname: string; ke: '0'; shu: '0'; img: string },
  number
>({ ...own, key: 61022, user: 'userid', changes: 'correctable' })

/** Takes its stages and standards along. */
export const deletePersonalProduct = personalOperation<{ productid: number; productidTwo: ProductId }, string>({
  ...own,
  key: 61023,
  user: 'userid',
  changes: 'once',
})

/** Takes along what the product's standards ask for in this stage. */
export const deleteStage = personalOperation<{ lifeid: StandardStage['lid'] }, string>({
  ...own,
  key: 61037,
  user: 'userid',
  changes: 'once',
})

/** A product's stages, from which a new standard begins. */
export const listProductStages = personalOperation<{ productid: ProductId }, { recordList: StandardStage[] }>({
  ...own,
  key: 61033,
  user: 'userid',
})

export const deletePersonalStandard = personalOperation<
  { standardid: PersonalStandard['sid']; productid: ProductId },
  string
>({ ...own, key: 61054, user: 'userid', changes: 'once' })

/** A standard of the user's own, with the product to which it belongs. */
export interface ListedStandard extends PersonalStandard {
  product_id: ProductId
  show_name: string
  /** The product's picture. */
  img: string
}

/** Those of all the user's products, ten to a page, counted from 0. */
export const listPersonalStandards = personalOperation<{ pageIndex: number }, ListedStandard[]>({
  ...own,
  key: 61056,
  user: 'userid',
})
