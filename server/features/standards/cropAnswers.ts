/*
 * Answers the client's crop operations. The catalogue is read the same way for everyone, while
 * personal products are read through `own` or the look-ups in copies, which tie them to the user
 * who asks.
 */
import {
  copyCatalogueProduct,
  findPersonalCopyOfProduct,
  listPersonalCropsForPicker,
  loadCropCatalogue,
  loadCropCatalogueTwoLevel,
  loadPersonalProductNameImage,
} from '../../../src/features/standards/operations'
import { answer, wholeNumber } from '../../answer'
import { own } from '../../own'
import { copyProduct, findOwnProduct } from './copies'
import { cropRecord, readCatalogue } from './crops'
import { orEmpty } from './records'
import { products } from './tables'

/** What can be grown. */
export const cropAnswers = [
  answer(loadCropCatalogue, async ({ db }) => ({ categoryList_levelThree: await readCatalogue(db) })),

  answer(loadCropCatalogueTwoLevel, async ({ db }) => ({
    categoryList: (await readCatalogue(db)).map(({ name, subCategoryList }) => {
      // Drops the level of groups: groups of 2 and 3 crops become one list of 5. The first crop's
      // picture stands for the category, or '' if it has no crops.
      const crops = subCategoryList.flatMap(({ sub }) => sub)
      return { name, product: crops[0]?.LOGO ?? '', subCategoryList: crops }
    }),
  })),

  answer(listPersonalCropsForPicker, async ({ user, db }) => {
    const theirs = user ? await own(db, user, products).list().orderBy(products.id) : []
    return orEmpty(theirs.map(cropRecord))
  }),

  answer(findPersonalCopyOfProduct, async ({ fields, user, db }) => {
    // The field may hold the id of the user's product or of the crop it copies; either finds the
    // product.
    const product = await findOwnProduct(db, user, wholeNumber(fields.productid))
    return product?.id ?? ''
  }),

  answer(loadPersonalProductNameImage, async ({ fields, user, db }) => {
    const product = await own(db, user, products).find(fields.productid)
    return product ? { name: product.name, image: product.picture } : ''
  }),

  answer(copyCatalogueProduct, async ({ fields, user, db }) => {
    const { id } = await copyProduct(db, user, wholeNumber(fields.productid))
    return { productid: id }
  }),
]
