/*
 * Serves the steps towards a new planting: the number of the next batch, the user's plots with the
 * crops they plant most, and the creation itself. The fields of the form are converted here, while
 * createPlanting checks them against the plot and the standard.
 */
import { eq } from 'drizzle-orm'
import {
  createPlanting,
  loadBatchSequence,
  loadWizardPlotsAndCommonCrops,
} from '../../../src/features/plantings/creation/operations'
import { answer, calendarDay, limited, Refusal, wholeNumber } from '../../answer'
import { own } from '../../own'
import { nextBatch } from './batches'
import { listCommonCrops } from './commonCrops'
import { createPlanting as plant } from './createPlanting'
import { plotsOf } from './plots'
import { productTypeOf } from './schedule'
import { plantings } from './tables'

/** The way to a new planting. */
export const creationAnswers = [
  answer(loadBatchSequence, ({ fields, user, db }) => (user ? nextBatch(db, user, wholeNumber(fields.pid)) : 1)),

  answer(loadWizardPlotsAndCommonCrops, async ({ user, db }) => {
    const land = await plotsOf(db, user)
    const crops = await listCommonCrops(db, user)
    // Empty lists are sent as null rather than as [].
    return {
      massiflist: land.length ? land : null,
      commonUseList: crops.length ? crops : null,
    }
  }),

  answer(createPlanting, async ({ fields, user, db }) => {
    const requestId = fields.request_id.slice(0, 64) || undefined
    const old = requestId ? await own(db, user, plantings).find(eq(plantings.requestId, requestId)) : undefined
    if (old) return { ...createdRecord(old), existed: true as const }
    const planting = await plant(db, {
      userId: user,
      plotId: wholeNumber(fields.massif_id),
      standardId: wholeNumber(fields.plant_standard_id),
      plantedArea: readArea(fields.plant_count),
      startsOn: calendarDay(fields.start_date),
      batchName: limited(fields.batch_name, 32),
      requestId,
    })
    return createdRecord(planting)
  }),
]

/**
 * Gives a new planting and one found by its request id the same shape; the latter also gets
 * existed.
 */
const createdRecord = (planting: typeof plantings.$inferSelect) => ({
  success: true as const,
  plant_id: planting.id,
  product_id: planting.productId,
  product_type: productTypeOf(planting),
})

function readArea(text: string): number {
  const area = Number(text)
  // The range is tested positively and then negated so that NaN is refused too, as it fails both
  // comparisons. "0.5" passes, while "abc", an empty text (0) and "100000" don't.
  if (!(area >= 0.001 && area < 100_000)) throw new Refusal(0, '种植面积有误')
  return area
}
