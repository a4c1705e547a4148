import {
  copyCatalogueProduct,
  listPersonalCropsForPicker,
  loadCropCatalogue,
} from '../../../src/features/standards/operations'
import { answer, wholeNumber } from '../../answer'
import { own } from '../../own'
import { copyProduct } from './copies'
import { cropRecord, readCatalogue } from './crops'
import { orEmpty } from './records'
import { products } from './tables'

/** What can be grown. */
export const cropAnswers = [
  answer(loadCropCatalogue, async ({ db }) => ({ categoryList_levelThree: await readCatalogue(db) })),

  answer(listPersonalCropsForPicker, async ({ user, db }) => {
    const theirs = user ? await own(db, user, products).list().orderBy(products.id) : []
    return orEmpty(theirs.map(cropRecord))
  }),

  answer(copyCatalogueProduct, async ({ fields, user, db }) => {
    const { id } = await copyProduct(db, user, wholeNumber(fields.productid))
    return { productid: id }
  }),
]
