/*
 * Answers the requests that a crop's menu leads to: reads ids from the fields, fetches the records
 * and renames their columns to what the pages expect. Prices and standards come from their own
 * features, the rest from the stored knowledge entries, chosen by crop and kind. Medicines and
 * plans are fetched by ids of their own fields, not by the crop's.
 */
import { eq } from 'drizzle-orm'
import {
  listCropAilments,
  listCropDisorders,
  listCropPrices,
  listCropStandards,
  listCropVarieties,
  listDifficultCases,
  listDiseaseSolutions,
  listFertilizerSolutions,
} from '../../../src/features/knowledge/menu/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { shared } from '../../own'
import { latestQuotes } from '../market/quotes'
import { findCrop } from '../standards/crops'
import { classOf, environmentOf } from '../standards/records'
import { stagesOf } from '../standards/stages'
import { products, standards } from '../standards/tables'
import { entriesOf, medicinesOf, plansOf } from './entries'
import { disorderFlags } from './tables'

/** What a crop's menu leads to. */
export const menuHandlers = [
  handle(listCropPrices, async ({ fields, db }) => {
    const quotes = await latestQuotes(db, eq(products.id, wholeNumber(fields.productId)))
    // The id is just the place in this answer, counted from 1, and may stand for another quote
    // next time. The first ten characters of an ISO datetime are its date.
    return quotes.map(({ crop, market, price, datetime }, place) => ({
      id: place + 1,
      market,
      type2Name: crop,
      price,
      time_string: datetime.slice(0, 10),
    }))
  }),

  handle(listCropStandards, async ({ fields, db }) => {
    const crop = await findCrop(db, wholeNumber(fields.productId))
    // Stages belong to the crop, not to a standard, so all standards of a crop get the same
    // allDay: stages of 30, 25 and 60 days give 115, and no stages give 0.
    const stages = await stagesOf(db, crop.id)
    const found = await shared(db)
      .select()
      .from(standards)
      .where(eq(standards.productId, crop.id))
      .orderBy(standards.id)
    return found.map((standard) => ({
      id: standard.id,
      productId: crop.id,
      name: standard.name,
      type: classOf(standard),
      envirType: environmentOf(standard),
      allDay: stages.reduce((days, stage) => days + stage.days, 0),
    }))
  }),

  handle(listCropVarieties, async ({ fields, db }) => {
    const varieties = await entriesOf(db, wholeNumber(fields.productId), 'variety')
    return varieties.map(({ id, name, symptom, cause, control, picture }) => ({
      id,
      name,
      imgs: [picture],
      varhabit: symptom,
      vargrowth: cause,
      varfeature: control,
    }))
  }),

  handle(listCropAilments, async ({ fields, db }) => {
    // Fields are compared as text, hence '3' in quotes. Anything else, even a missing typeId,
    // gives diseases.
    const ailments = await entriesOf(db, wholeNumber(fields.productId), fields.typeId === '3' ? 'pest' : 'disease')
    return ailments.map(({ id, name, symptom, cause, control, picture }) => ({
      id,
      name,
      imgs: [picture],
      diseaseorigin: symptom,
      diseaserule: cause,
      farmemethod: control,
    }))
  }),

  handle(listCropDisorders, async ({ fields, db }) => {
    // Flags count from 1, the list from 0: flag 3 reads place 2. A flag past the end finds no
    // kind, and the answer is then an empty list instead of a query without a kind.
    const kind = disorderFlags[wholeNumber(fields.flag) - 1]
    const disorders = kind ? await entriesOf(db, wholeNumber(fields.productId), kind) : []
    return disorders.map(({ id, name, brief, symptom, cause, control, picture }) => ({
      id,
      solutionid: 1,
      name,
      path: picture,
      disName: brief,
      // Its page has a single text for all that one must know first.
      point: `${brief}。\n症状：${symptom}\n原因：${cause}`,
      detail: control,
    }))
  }),

  handle(listDifficultCases, async ({ fields, db }) => {
    // For a case, symptom holds the description, as caseRow in library.ts put it there.
    const cases = await entriesOf(db, wholeNumber(fields.productId), 'case')
    return cases.map(({ id, name, symptom, picture }) => ({ id, name, path: picture, abs: symptom }))
  }),

  handle(listDiseaseSolutions, async ({ fields, db }) => {
    // The disease alone decides; a productId sent along isn't read.
    const medicines = await medicinesOf(db, wholeNumber(fields.diseaseId))
    return medicines.map(({ contents, activeIngredient, dosageForm, toxicity, dosage }) => ({
      contents,
      controlagent: activeIngredient,
      medication: dosageForm,
      poisonrate: toxicity,
      dosage,
    }))
  }),

  handle(listFertilizerSolutions, async ({ fields, db }) => {
    const plans = await plansOf(db, wholeNumber(fields.fertilizId))
    return plans.map(({ mode, detail }) => ({ mode, detail }))
  }),
]
