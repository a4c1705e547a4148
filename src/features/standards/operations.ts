import { bareOperation, openOperation, personalOperation } from '@/shell/operation'

const plant = { server: 'app', path: '/plant/api' } as const
const own = { server: 'app', path: '/myplant/api' } as const

/** A product's id. Users' own products have seven digits, the catalogue's crops fewer. */
export type ProductId = number | string

/** One crop to choose, of the catalogue or the user's own. */
export interface Crop {
  product_id: ProductId
  NAME: string
  /** A path among the catalogue's pictures, or the name of an upload. */
  LOGO: string
  /** 0 for a crop without a standard. */
  ishavaStand?: number
}

export interface CropGroup {
  NAME: string
  sub: Crop[]
}

export interface CropCategory {
  name: string
  subCategoryList: CropGroup[]
}

/** The catalogue is the same for everybody. */
export const loadCropCatalogue = bareOperation<{ uid: 1 }, { categoryList_levelThree: CropCategory[] }>({
  ...plant,
  key: 60202,
})

/** The same crops without groups, each category with a picture of its own. */
export const loadCropCatalogueTwoLevel = bareOperation<
  { uid: 1 },
  { categoryList: { name: string; product: string; subCategoryList: Crop[] }[] }
>({ ...plant, key: 60201 })

export const listPersonalCropsForPicker = openOperation<object, Crop[]>({ ...own, key: 61025, user: 'userid' })

/** Makes a crop of the catalogue the user's own; code 2 says that they have it already. */
export const copyCatalogueProduct = personalOperation<
  { productid: ProductId; standardname: string },
  { productid: number }
>({ ...own, key: '61061', user: 'userid', changes: 'once' })

/** The id of the user's own copy of a crop; nothing where they have none. */
export const findPersonalCopyOfProduct = personalOperation<{ productid: ProductId }, number>({
  ...own,
  key: '61057',
  user: 'userid',
})

export const loadPersonalProductNameImage = personalOperation<
  { productid: ProductId },
  { name: string; image: string }
>({ ...own, key: '61058', user: 'userid' })

/** 1 where the user has a standard of this name for a crop or for their copy of it, and 0 where they don't. */
export const checkStandardNameTaken = personalOperation<{ name: string; productid: ProductId; type: 0 }, 0 | 1>({
  ...own,
  key: 61063,
  user: 'userid',
})

export interface CloudStandard {
  standard_id: number
  name: string
  /** Such as 日光温室. */
  envir_type: string
}

/** The ways of growing a crop that are open to everybody. */
export const listCloudStandards = bareOperation<{ product_id: ProductId }, { productStandard: CloudStandard[] | null }>(
  {
    server: 'app',
    path: '/model/api',
    key: 801,
  },
)

/** A standard of the user's own, as lists show it. */
export interface PersonalStandard {
  sid: number
  sname: string
  stype: string
  setype: string
}

/** The user's own copy of a crop, with their standards for it. */
export const findPersonalStandardsByCatalogueProduct = personalOperation<
  { ref_productid: ProductId },
  { product_id: number; standardList: { standardList: PersonalStandard[] | '' } }
>({ ...own, key: 61059, user: 'uid' })

/** Work that a stage asks for, as a standard lists it. */
export interface ListedOperation {
  rid: number
  /** Its icon's path on the image host. */
  img: string
  opion: string
  ask: string
  /** On which day of its stage it begins, counted from 1. */
  start?: number
}

export interface StandardStage {
  lid: number
  lname: string
  day: number
  recordList: ListedOperation[]
}

export interface PlantingStandard {
  sname: string
  /** Class and environment as texts, and their places in the lists of both, counted from 1. */
  stype: string
  stypeid: number
  setype: string
  setypeid: number
  /** When a planting by it may begin, such as "7月25日到8月20日"; empty where any day will do. */
  season: string
  /** It is an edited copy, and what it copies was corrected since. */
  is_behind?: boolean
  lifeList: StandardStage[]
}

export const getCloudStandardDetail = openOperation<{ sid: number | string }, PlantingStandard[]>({
  ...plant,
  key: 60106,
})

export const loadPersonalStandard = personalOperation<{ standardid: number | string }, PlantingStandard[]>({
  ...own,
  key: 61031,
  user: 'uid',
})

/** Gives the user a copy of a cloud standard; of one that they copied before, the first copy. */
export const copyCloudStandard = personalOperation<
  { productid: ProductId; standardid: number | string; standardname: string },
  { standardId: number; productImage: string; pruduct_type_id: number }
>({ ...own, key: 61060, user: 'userid', changes: 'repeatable' })
