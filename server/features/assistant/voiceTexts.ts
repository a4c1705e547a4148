/*
 * Writes the sentences that the assistant says about crops and market prices, and sums up the
 * growing standard of one crop. The two lists are built whole, with an entry for each name that a
 * crop goes by, and sorted by the length of that name. The summary starts from one crop's id
 * instead, and ties the operations of its first standard to the crop's stages.
 */
import { asc, eq, isNull } from 'drizzle-orm'
import {
  listAssistantMarkets,
  listCropVoiceTexts,
  loadCropStandardSummary,
  type CropVoiceEntry,
} from '../../../src/features/assistant/operations'
import { namesOf } from '../../../src/features/standards/cropNames'
import { grouped } from '../../../src/shell/grouped'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { shared } from '../../own'
import { asFound } from '../market/find'
import { latestQuotes } from '../market/quotes'
import { findCrop } from '../standards/crops'
import { stagesOf } from '../standards/stages'
import { cropClasses, farmOperations, products, stages, standards } from '../standards/tables'
import { pricesInWords } from './sentences'

/** Lists in which a phone looks for its answers by itself. It takes the first that fits, so longer names stand first. */
export const voiceTextHandlers = [
  handle(listCropVoiceTexts, async ({ db }) => {
    // The left join keeps crops without a class. Their kind is null, and the sentence leaves it
    // out.
    const crops = await shared(db)
      .select({ id: products.id, name: products.name, keeps: products.shelfLife, kind: cropClasses.name })
      .from(products)
      .leftJoin(cropClasses, eq(cropClasses.id, products.classId))
      .where(isNull(products.ownerId))
    // Read once for all crops. Filtering keeps the order by position, so each crop's stages come
    // out in sequence without a query of their own.
    const life = await shared(db).select().from(stages).orderBy(asc(stages.position))
    // Crops with at least one standard. This decides both the sentence and the flag ishavaStand,
    // so the two agree.
    const grown = new Set(
      (await shared(db).selectDistinct({ id: standards.productId }).from(standards)).map(({ id }) => id),
    )
    const entries = crops.flatMap(({ id, name, keeps, kind }): CropVoiceEntry[] => {
      const itsLife = life.filter(({ productId }) => productId === id)
      const text = grown.has(id) ? lifeInWords(name, itsLife) : aboutCrop(name, kind, keeps)
      const entry = { product_id: id, ishavaStand: grown.has(id) ? 1 : 0, voice_text: text, voice_text_rich: text }
      // A crop with three names gives three entries, alike but for NAME.
      return namesOf(name).map((NAME) => ({ NAME, ...entry }))
    })
    return { productVoiceList: entries.sort((one, other) => other.NAME!.length - one.NAME!.length) }
  }),

  handle(listAssistantMarkets, async ({ db }) => {
    const byCrop = grouped(await latestQuotes(db), ({ crop }) => crop)
    const entries = [...byCrop].flatMap(([crop, quotes]) => {
      // All quotes of a crop go into one text, which its names share.
      const content = `${pricesInWords(quotes.map(asFound))}。`
      return namesOf(crop).map((name) => ({ name, content, content_rich: content }))
    })
    return { voiceResult: entries.sort((one, other) => other.name.length - one.name.length) }
  }),

  handle(loadCropStandardSummary, async ({ fields, db }) => {
    const { id: cropId, name, picture } = await findCrop(db, wholeNumber(fields.pid))
    const life = await stagesOf(db, cropId)
    // Of several standards the one with the lowest id counts; without any, first is undefined.
    const [first] = await shared(db)
      .select({ id: standards.id })
      .from(standards)
      .where(eq(standards.productId, cropId))
      .orderBy(asc(standards.id))
      .limit(1)
    // This id is the column of the operations. It settles the order of those that start on the
    // same day.
    const { standardId, startDay, id } = farmOperations
    const work = first
      ? await shared(db).select().from(farmOperations).where(eq(standardId, first.id)).orderBy(startDay, id)
      : []
    // An operation's stage must be among the stages of this crop, or reading its name throws.
    const recoreList = work.map((operation) => ({
      product_life_id: operation.stageId,
      product_life: life.find(({ id }) => id === operation.stageId)!.name,
      opion: operation.name,
      start_day: operation.startDay,
      end_day: operation.endDay,
      ask: operation.requirement,
      thumb: operation.icon,
    }))
    // Without a standard the list is empty; a standard without operations still gives one entry,
    // with an empty recoreList.
    return {
      productLife: { name, thumb: picture, lifeList: life.map(({ id, name }) => ({ life_id: id, life_name: name })) },
      standardList: first ? [{ recoreList }] : [],
    }
  }),
]

/**
 * For 番茄 with 苗期 of 30 days and 花期 of 20: 番茄一季大约50天，分2个时期：苗期30天，花期20天。
 */
const lifeInWords = (crop: string, life: { name: string; days: number }[]) =>
  `${crop}一季大约${life.reduce((sum, { days }) => sum + days, 0)}天，分${life.length}个时期：` +
  `${life.map(({ name, days }) => `${name}${days}天`).join('，')}。`

/**
 * Parts that are null or 0 drop out along with their comma. 番茄 without a kind that keeps 7 days
 * gives: 番茄，采收后大约能放7天。还没有它的种植标准。
 */
const aboutCrop = (crop: string, kind: string | null, keeps: number | null) =>
  `${[`${crop}${kind ? `属于${kind}` : ''}`, keeps && `采收后大约能放${keeps}天`].filter(Boolean).join('，')}。还没有它的种植标准。`
