/*
 * Handles requests about what can be grown, from the shared catalogue and from the user's own
 * products. Reading changes nothing; only copying a crop writes, and its new id is what the client
 * then uses for the personal product.
 */
import {
  copyCatalogueProduct,
  findPersonalCopyOfProduct,
  listPersonalCropsForPicker,
  loadCropCatalogue,
  loadCropCatalogueTwoLevel,
  loadPersonalProductNameImage,
} from '../../../src/features/standards/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { own } from '../../own'
import { copyProduct, findOwnProduct } from './copies'
import { cropRecord, readCatalogue } from './crops'
import { orEmpty } from './records'
import { products } from './tables'

/** What can be grown. */
export const cropHandlers = [
  handle(loadCropCatalogue, async ({ db }) => ({ categoryList_levelThree: await readCatalogue(db) })),

  handle(loadCropCatalogueTwoLevel, async ({ db }) => ({
    categoryList: (await readCatalogue(db)).map(({ name, subCategoryList }) => {
      const crops = subCategoryList.flatMap(({ sub }) => sub)
      return { name, product: crops[0]?.LOGO ?? '', subCategoryList: crops }
    }),
  })),

  handle(listPersonalCropsForPicker, async ({ user, db }) => {
    // Without a user there is nothing to look up, so the list is empty and the request still
    // succeeds.
    const theirs = user ? await own(db, user, products).list().orderBy(products.id) : []
    return orEmpty(theirs.map(cropRecord))
  }),

  handle(findPersonalCopyOfProduct, async ({ fields, user, db }) => {
    const product = await findOwnProduct(db, user, wholeNumber(fields.productid))
    return product?.id ?? ''
  }),

  handle(loadPersonalProductNameImage, async ({ fields, user, db }) => {
    const product = await own(db, user, products).find(fields.productid)
    return product ? { name: product.name, image: product.picture } : ''
  }),

  handle(copyCatalogueProduct, async ({ fields, user, db }) => {
    // If the insert conflicts with a row that exists, copyProduct throws a Refusal, so no id is
    // returned. An id outside the catalogue is refused earlier, by findCrop.
    const { id } = await copyProduct(db, user, wholeNumber(fields.productid))
    return { productid: id }
  }),
]
