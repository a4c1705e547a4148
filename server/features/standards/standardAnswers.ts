/*
 * Answers requests about standards and starts plantings from them. Catalogue standards are read
 * through shared or findOpenStandard, a user's own through own, and both kinds become app records
 * in records.ts. A planting request is first looked up by its request id, so that a repeated one
 * returns the planting already made; otherwise its texts are parsed and handed to plant. What
 * counts as nothing differs by operation: null for some, an empty text for others.
 */
import { and, eq, isNull, or } from 'drizzle-orm'
import {
  copyCloudStandard,
  createPlanting,
  findPersonalStandardsByCatalogueProduct,
  getCloudStandardDetail,
  listCloudStandards,
  loadPersonalStandard,
  loadWizardPlotsAndCommonCrops,
} from '../../../src/features/standards/operations'
import { dateText, readDateTime, shanghai } from '../../../src/shell/dates'
import { answer, limited, Refusal, wholeNumber } from '../../answer'
import { own, shared } from '../../own'
import { listCommonCrops } from '../plantings/commonCrops'
import { createPlanting as plant } from '../plantings/createPlanting'
import { productTypeOf } from '../plantings/schedule'
import { plotsOf } from '../plantings/plots'
import { plantings } from '../plantings/tables'
import { copyStandard, findCopy } from './copies'
import { cropIdOf } from './crops'
import { findOpenStandard } from './openStandard'
import { environmentOf, orEmpty, personalStandardRecord, standardRecord } from './records'
import { products, standards } from './tables'

/** How crops are grown, and the planting that comes of it. */
export const standardAnswers = [
  answer(listCloudStandards, async ({ fields, user, db }) => {
    // Without a user only the catalogue's products match; with one, that user's own do as well.
    const isTheirs = user ? or(isNull(products.ownerId), eq(products.ownerId, user)) : isNull(products.ownerId)
    const [product] = await shared(db)
      .select()
      .from(products)
      .where(and(eq(products.id, wholeNumber(fields.product_id)), isTheirs))
    // Whoever grows a crop of their own sees what there is for the one that it copies.
    const cropId = product && cropIdOf(product)
    // Covers both an unknown or foreign product and one for which cropIdOf gives no crop.
    if (!cropId) return { productStandard: null }
    const found = await shared(db).select().from(standards).where(eq(standards.productId, cropId)).orderBy(standards.id)
    const listed = found.map((standard) => ({
      standard_id: standard.id,
      name: standard.name,
      envir_type: environmentOf(standard),
    }))
    return { productStandard: listed.length ? listed : null }
  }),

  answer(getCloudStandardDetail, async ({ fields, db }) => {
    const { standard } = await findOpenStandard(db, wholeNumber(fields.sid))
    return [await standardRecord(db, standard)]
  }),

  answer(loadPersonalStandard, async ({ fields, user, db }) => {
    // A standard that isn't found is answered with an empty text, not refused.
    const standard = await own(db, user, standards).find(fields.standardid)
    return standard ? [await standardRecord(db, standard)] : ''
  }),

  answer(findPersonalStandardsByCatalogueProduct, async ({ fields, user, db }) => {
    const copy = await findCopy(db, user, wholeNumber(fields.ref_productid))
    // Users who haven't copied this crop can't have standards for it, so the second query is
    // skipped.
    if (!copy) return ''
    const theirs = await own(db, user, standards).list(eq(standards.productId, copy.id)).orderBy(standards.id)
    return {
      product_id: copy.id,
      standardList: { standardList: orEmpty(theirs.map(personalStandardRecord)) },
    }
  }),

  answer(copyCloudStandard, async ({ fields, user, db }) => {
    const id = wholeNumber(fields.standardid)
    // The standard's name may have up to 32 characters. The answer carries the product too, since
    // the standard belongs to one.
    const { product, standard } = await copyStandard(db, user, id, limited(fields.standardname, 32))
    return { standardId: standard.id, productImage: product.picture, pruduct_type_id: product.id }
  }),

  answer(loadWizardPlotsAndCommonCrops, async ({ user, db }) => {
    const land = await plotsOf(db, user)
    const crops = await listCommonCrops(db, user)
    return {
      massiflist: land.length ? land : null,
      commonUseList: crops.length ? crops : null,
    }
  }),

  answer(createPlanting, async ({ fields, user, db }) => {
    // Only the first 64 characters count. An empty id becomes undefined, so such requests are
    // never matched with an earlier planting.
    const requestId = fields.request_id.slice(0, 64) || undefined
    const old = requestId ? await own(db, user, plantings).find(eq(plantings.requestId, requestId)) : undefined
    // Returns before the other fields are parsed, so a repeat succeeds with the stored planting
    // whatever else it sends. The existed flag tells the two cases apart.
    if (old) return { ...createdRecord(old), existed: true as const }
    const planting = await plant(db, {
      userId: user,
      plotId: wholeNumber(fields.massif_id),
      standardId: wholeNumber(fields.plant_standard_id),
      plantedArea: readArea(fields.plant_count),
      startsOn: readDay(fields.start_date),
      batchName: limited(fields.batch_name, 32),
      requestId,
    })
    return createdRecord(planting)
  }),
]

const createdRecord = (planting: typeof plantings.$inferSelect) => ({
  success: true as const,
  plant_id: planting.id,
  product_id: planting.productId,
  product_type: productTypeOf(planting),
})

function readArea(text: string): number {
  const area = Number(text)
  // Written as a negated range so that NaN, which fails both comparisons, is refused too. An empty
  // text becomes 0 and is refused as well; 0.001 is the smallest area allowed, and 100000 is
  // already too large.
  if (!(area >= 0.001 && area < 100_000)) throw new Refusal(0, '种植面积有误')
  return area
}

function readDay(text: string): string {
  // Drops a time of day: "2025-03-01 08:00" becomes "2025-03-01".
  const day = text.slice(0, 10)
  const time = readDateTime(day)
  const isNear = Math.abs(time.diff(shanghai(), 'year')) < 50
  // Writing the date out again must give the same text, which refuses days that don't exist,
  // should they be read as another day, and other spellings of a date. The limit of 50 years
  // applies to the past and the future alike.
  if (!isNear || dateText(time) !== day) throw new Refusal(0, '种植时间有误')
  return day
}
