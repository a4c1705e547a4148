import { desc, eq } from 'drizzle-orm'
import * as asked from '../../../src/features/traceability/codes/operations'
import { dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { readPerson } from '../../person'
import { plantings } from '../plantings/tables'
import { activateCodes, codesOf, nextCodes } from '../wallet/codes'
import { completePurchase, listPackages } from '../wallet/packages'
import { settlePayments } from '../wallet/settle'
import { findBatch } from './batches'
import { traceActivations, traceOrders } from './tables'

export const codeHandlers = [
  handle(asked.getNextTraceCodeNumber, async ({ user, db }) => {
    await settlePayments(db, user)
    const next = await nextCodes(db, user)
    if (!next) throw new Refusal(924, '没有可激活的追溯码')
    return { sequence_code: next.start, sequence_end: next.end }
  }),

  handle(asked.activateTraceCodes, async ({ fields, user, db }) => {
    const batch = await findBatch(db, user, fields.plantInfoId)
    if (batch?.state !== 1 && batch?.state !== 2) throw new Refusal(0, '这个批次现在不能激活追溯码')
    const range = { start: wholeNumber(fields.starNum), end: wholeNumber(fields.endNum) }
    await activateCodes(db, user, { plantingId: batch.planting.id, ...range })
    return ''
  }),

  handle(asked.getTraceCodeHome, async ({ user, db }) => ({ trace_coder_home: await readCodeHome(db, user) })),

  handle(asked.listTraceActivationRecords, async ({ user, db }) => {
    const { start, end, createdAt } = traceActivations
    const records = await own(db, user, traceActivations)
      .select({ batch: plantings.batchName, start, end, createdAt })
      .innerJoin(plantings, eq(plantings.id, traceActivations.plantingId))
      .orderBy(desc(createdAt))
    return { qv_trace_code_consume_record: records.map(({ batch, ...codes }) => codeRecord(batch, codes)) }
  }),

  handle(asked.listTracePurchaseRecords, async ({ user, db }) => {
    await settlePayments(db, user)
    const orders = await own(db, user, traceOrders).list().orderBy(desc(traceOrders.createdAt))
    return { qv_trace_code_produce_record: orders.map((order) => codeRecord(order.text, order)) }
  }),

  handle(asked.listTraceCodePackages, async ({ db }) => ({
    caseMoneyMap: await readCodePackages(db, 'yuan', 1),
    lanmoneyMap: await readCodePackages(db, 'coins', 2),
    nongbeanMap: await readCodePackages(db, 'beans', 3),
  })),

  handle(asked.addTraceCodeOrder, async ({ fields, user, db }) => {
    await completePurchase(db, user, wholeNumber(fields.consumesetmealid), fields.consumetype === '1')
    return ''
  }),
]

/** Whose codes they are, and how many. */
export async function readCodeHome(db: Database, userId: number): Promise<asked.TraceCodeHome> {
  await settlePayments(db, userId)
  const { name, headPicture } = await readPerson(db, userId)
  const { held, activated } = await codesOf(db, userId)
  return { username: name, user_headimg: headPicture, trace_code: held, trace_code_activate: activated }
}

async function readCodePackages(db: Database, currency: 'yuan' | 'coins' | 'beans', setmeal_consume_type: 1 | 2 | 3) {
  const sold = await listPackages(db, 'codes', currency)
  return sold.map(({ id, name, price, codes }) => ({
    id,
    setmeal_name: name,
    setmeal_consume_value: price,
    setmeal_get_trace_code_value: codes,
    setmeal_consume_type,
  }))
}

const codeRecord = (info: string, { start, end, createdAt }: { start: number; end: number; createdAt: Date }) => ({
  info,
  time: dateTimeText(createdAt),
  value: end - start,
})
