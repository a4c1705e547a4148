import type { QuoteSubscription } from '@/features/market/operations'
import { defineHandBack } from '@/runtime/pages/handBack'
import type { ProductId } from './operations'

export interface CropChoice {
  product_id: ProductId
  name: string
  /** A path among the catalogue's pictures, or the name of an upload. */
  img: string
  /** What the next planting of it will be called; only who starts a planting gets it. */
  batchName?: string
}

/**
 * What the crop picker hands back, by what it was opened for. Pages that need a crop open it at
 * `pages/plant/plantSelect/plantSelectLevelThree`; picker/modes.ts says what each `type` does.
 */
export const chooseProduct = defineHandBack<CropChoice>('chooseProduct')
export const subscribedQuotes = defineHandBack<QuoteSubscription>('subscribedQuotes')
export const copiedProduct = defineHandBack<ProductId>('productid')

/** The id of a standard that the user has just written. */
export const writtenStandard = defineHandBack<number>('writtenStandard')

/** What the dictionaries hand back: the name of a stage, or of farm work with its category. */
export const stageName = defineHandBack<string>('lname')
export const operationName = defineHandBack<{ name: string; category: string }>('opionName')
