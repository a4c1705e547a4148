/*
 * Reads and changes the stages of a user's own products, together with the range of each measured
 * factor. Adding and updating share a path: readStage checks the fields, the stage is written, and
 * saveRanges then stores the bounds under the stage's id. An update must also pass refuseToCutOff
 * before it may shorten a stage. Broken rules end in a Refusal whose text is meant for the user.
 */
import { and, eq, gt, ne } from 'drizzle-orm'
import { addStage, loadStage, updateStage } from '../../../src/features/standards/editing/operations'
import { factors } from '../../../src/features/standards/factors'
import { deleteStage, listProductStages } from '../../../src/features/standards/library/operations'
import { handle, type Received } from '../../handler'
import { overStored } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { keep } from '../../references'
import { demand, readNumber } from './fields'
import { notFound } from './notFound'
import { readLife } from './records'
import { farmOperations, products, stageRanges, stages, standards } from './tables'

/**
 * In days, and inclusive: 1000 passes, 1001 is refused.
 */
const longestStage = 1000
/** Each planting keeps a copy of them all. */
const mostStages = 30

/** The life of a user's own product, and what it wants in each of its stages. */
export const stageHandlers = [
  handle(listProductStages, async ({ fields, user, db }) => {
    // readLife doesn't look at owners, so the product has to be fetched through own before its id
    // is handed on.
    const { id } = await own(db, user, products).get(fields.productid, notFound.product)
    return { recordList: await readLife(db, id) }
  }),

  handle(loadStage, async ({ fields, user, db }) => {
    const stage = await own(db, user, stages).get(fields.lifeid, notFound.stage)
    const ranges = await own(db, user, stageRanges).list(eq(stageRanges.stageId, stage.id))
    return {
      lname: stage.name,
      lday: stage.days,
      lsort: stage.position,
      envirList: factors.map(({ name }) => {
        // The app gets an entry for each known factor, stored or not. One without a row has an
        // empty id and a range from 0 to 0.
        const range = ranges.find(({ factor }) => factor === name)
        return { ename: name, eid: range?.id ?? '', emin: range?.min ?? 0, emax: range?.max ?? 0 }
      }),
    }
  }),

  handle(addStage, async ({ fields, user, form, db }) => {
    const product = await own(db, user, products).get(fields.productid, notFound.product)
    // form.added goes in as the id that the check for taken names leaves out.
    const stage = await readStage(db, user, product.id, fields, form.added)
    const room = { most: mostStages, where: eq(stages.productId, product.id) }
    const { id } = await form.add(stages, { ...stage, productId: product.id }, room)
    // Comes after the stage is stored, since the ranges refer to its id.
    await saveRanges(db, user, id, fields)
    return id
  }),

  handle(updateStage, async ({ fields, user, db }) => {
    // Locks the row until the transaction ends, so that a second update of the same stage waits
    // and doesn't compare its days with a length that is just being changed.
    const [stored] = await own(db, user, stages).list(fields.lifeid).for('update')
    if (!stored) throw new Refusal(0, notFound.stage)
    const { id, productId, name, days, position } = stored
    // The stage's own id is passed so that keeping its name doesn't count as a clash with itself.
    const stage = await readStage(db, user, productId, overStored({ name, day: days, sort: position }, fields), id)
    // Only a shorter stage can leave work beyond its end: going from 60 days to 40 is checked,
    // from 60 to 80 isn't. The check has to come before the update.
    if (stage.days < days) await refuseToCutOff(db, user, id, stage.days)
    await own(db, user, stages).update(id, stage)
    await saveRanges(db, user, id, fields)
    return id
  }),

  handle(deleteStage, async ({ fields, user, db }) => {
    // The foreign keys cascade, so the stage's ranges and farm operations go with it.
    await own(db, user, stages).remove(fields.lifeid, notFound.stage)
    return ''
  }),
]

async function readStage(
  db: Database,
  user: number,
  productId: number,
  fields: Received<Record<'name' | 'day' | 'sort', string>>,
  id = 0,
) {
  const name = demand(fields.name, '请输入周期名称', 10)
  const days = readNumber(fields.day, '周期天数')
  if (days > longestStage) throw new Refusal(0, `一个周期最多${longestStage}天`)
  // Names are unique within a product, not across products. The default id of 0 excludes no stage,
  // as generated ids start at 1001. The table has the same unique constraint; checking here gives
  // the user a readable message.
  const whereTaken = and(eq(stages.productId, productId), eq(stages.name, name), ne(stages.id, id))
  if (await own(db, user, stages).count(whereTaken)) throw new Refusal(0, '已经有这个名称的周期了')
  return { name, days, position: readNumber(fields.sort, '周期顺序') }
}

/** Work that a standard has on a later day would fall into the next stage. */
async function refuseToCutOff(db: Database, user: number, stageId: number, days: number) {
  // The last day of the work counts: in a stage cut to 40 days, work ending on day 40 stays and
  // work ending on day 41 is refused.
  const whereLater = and(eq(farmOperations.stageId, stageId), gt(farmOperations.endDay, days))
  // At most three operations are fetched, which keeps the message short; the user may meet further
  // ones on the next try.
  const later = await own(db, user, farmOperations)
    .select({ work: farmOperations.name, endDay: farmOperations.endDay, standard: standards.name }, whereLater)
    .innerJoin(standards, eq(standards.id, farmOperations.standardId))
    .orderBy(farmOperations.id)
    .limit(3)
  if (!later.length) return
  const names = later.map(({ work, endDay, standard }) => `${standard}的${work}（到第${endDay}天）`)
  throw new Refusal(0, `${days}天放不下这些农事，请先修改：${names.join('、')}`)
}

/** A bound that arrives empty, or not at all, stays as it was. */
async function saveRanges(db: Database, user: number, stageId: number, fields: Received<Record<string, string>>) {
  const old = await own(db, user, stageRanges).list(eq(stageRanges.stageId, stageId))
  const ranges = factors.map(({ name: factor, field }) => {
    const { min, max } = old.find((range) => range.factor === factor) ?? { min: 0, max: 0 }
    // The text "0" isn't empty, so it is read and can set a bound back to 0, while an empty text
    // keeps the old bound.
    const read = (bound: string | undefined, before: number) => (bound ? readNumber(bound, factor, false) : before)
    const range = { stageId, factor, min: read(fields[field], min), max: read(fields[`${field}2`], max) }
    // Compares the merged bounds, not just those sent: with 18 to 25 stored, a lone new minimum of
    // 30 is refused because 30 is above 25.
    if (range.min > range.max) throw new Refusal(0, `${factor}的最低不能高于最高`)
    return range
  })
  // Runs after the whole list has been checked, so one bad factor keeps all of them from being
  // stored. Stage and factor together identify a row, as in the table's unique constraint.
  await keep(db, stageRanges, [stageRanges.stageId, stageRanges.factor], ranges)
}
