/*
 * Serves the standards of the catalogue and those a user has copied. Lists and details of open
 * standards go through shared and findOpenStandard, while personal ones are looked up through own,
 * and records.ts shapes the rows for the app. For a personal copy of a crop, the product is found
 * first and its standards second. Copying is left to copyStandard, which gives back both the
 * product and the standard.
 */
import { and, eq, isNull, or } from 'drizzle-orm'
import {
  checkStandardNameTaken,
  copyCloudStandard,
  findPersonalStandardsByCatalogueProduct,
  getCloudStandardDetail,
  listCloudStandards,
  loadPersonalStandard,
} from '../../../src/features/standards/operations'
import { handle } from '../../handler'
import { limited, wholeNumber } from '../../fields'
import { own, shared } from '../../own'
import { copyStandard, findCopy, findOwnProduct } from './copies'
import { cropIdOf } from './crops'
import { findOpenStandard } from './openStandard'
import { environmentOf, orEmpty, personalStandardRecord, standardRecord } from './records'
import { products, standards } from './tables'

/** How crops are grown. */
export const standardHandlers = [
  handle(listCloudStandards, async ({ fields, user, db }) => {
    // Limits the product to the catalogue's or the user's own, so the id of somebody else's
    // product finds nothing.
    const whereOpen = user ? or(isNull(products.ownerId), eq(products.ownerId, user)) : isNull(products.ownerId)
    const [product] = await shared(db)
      .select()
      .from(products)
      .where(and(eq(products.id, wholeNumber(fields.product_id)), whereOpen))
    // A user's copy of a crop is grown by the standards of the original.
    const cropId = product && cropIdOf(product)
    // No product and a product without a catalogue crop get the same answer as a crop without
    // standards.
    if (!cropId) return { productStandard: null }
    const found = await shared(db).select().from(standards).where(eq(standards.productId, cropId)).orderBy(standards.id)
    const listed = found.map((standard) => ({
      standard_id: standard.id,
      name: standard.name,
      envir_type: environmentOf(standard),
    }))
    // An empty list is sent as null here, whereas personal standards use orEmpty and send an empty
    // text.
    return { productStandard: listed.length ? listed : null }
  }),

  handle(getCloudStandardDetail, async ({ fields, db }) => {
    const { standard } = await findOpenStandard(db, wholeNumber(fields.sid))
    return [await standardRecord(db, standard)]
  }),

  handle(loadPersonalStandard, async ({ fields, user, db }) => {
    // An unknown id gives an empty text, while a found standard is wrapped in a list of one.
    const standard = await own(db, user, standards).find(fields.standardid)
    return standard ? [await standardRecord(db, standard)] : ''
  }),

  handle(findPersonalStandardsByCatalogueProduct, async ({ fields, user, db }) => {
    const copy = await findCopy(db, user, wholeNumber(fields.ref_productid))
    if (!copy) return ''
    const theirs = await own(db, user, standards).list(eq(standards.productId, copy.id)).orderBy(standards.id)
    return {
      product_id: copy.id,
      standardList: { standardList: orEmpty(theirs.map(personalStandardRecord)) },
    }
  }),

  handle(checkStandardNameTaken, async ({ fields, user, db }) => {
    const product = await findOwnProduct(db, user, wholeNumber(fields.productid))
    // Without a product of their own there is no standard whose name could clash, so the name is
    // free.
    if (!product) return 0
    // The name is trimmed before comparing, so spaces around it don't make it a different one. The
    // same name under another product doesn't count.
    const whereNamed = and(eq(standards.productId, product.id), eq(standards.name, fields.name.trim()))
    return (await own(db, user, standards).find(whereNamed)) ? 1 : 0
  }),

  handle(copyCloudStandard, async ({ fields, user, db }) => {
    const id = wholeNumber(fields.standardid)
    const { product, standard } = await copyStandard(db, user, id, limited(fields.standardname, 32))
    return { standardId: standard.id, productImage: product.picture, pruduct_type_id: product.id }
  }),
]
