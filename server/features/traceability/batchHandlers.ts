import { desc, eq, min, sum } from 'drizzle-orm'
import * as asked from '../../../src/features/traceability/batches/operations'
import { dateText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { townOf } from '../../person'
import { plantings } from '../plantings/tables'
import { codesOf, countOf } from '../wallet/codes'
import { batchRecord, farmOf, findBatch, keepingOf, traceState } from './batches'
import { readCodeHome } from './codeHandlers'
import { traceActivations, traceMessages, traceScans } from './tables'

const states: asked.TraceState[] = [1, 2, 0, -1, -2, 3]

export const batchHandlers = [
  handle(asked.getTraceOverview, async ({ user, db }) => {
    const userInfo = await readCodeHome(db, user)
    const [scans] = await own(db, user, traceScans).select(
      { today: sum(traceScans.count).mapWith(Number) },
      eq(traceScans.day, dateText()),
    )
    return {
      userInfo,
      sweepRecordSize: scans?.today ?? 0,
      leavingMessageSize: await own(db, user, traceMessages).count(),
      trace_code_activate: userInfo.trace_code_activate,
    }
  }),

  handle(asked.listBatchesByTraceState, async ({ user, db }) => {
    const batches = await own(db, user, plantings)
      .select({ planting: plantings, state: traceState })
      .orderBy(desc(plantings.startsOn), desc(plantings.id))
    return states.map((state) => ({
      finish_state: state,
      finish_state_List: batches.filter((batch) => batch.state === state).map(batchRecord),
    }))
  }),

  handle(asked.setBatchShelfState, async ({ fields, user, db }) => {
    const { plantInfoId, plantState } = fields
    // Buyers see what is on the shelf, so nothing gets there by a slip.
    if (plantState !== '1' && plantState !== '3') throw new Refusal(0, '请求有误', 400)
    const batch = await findBatch(db, user, plantInfoId)
    if (batch?.state !== 1 && batch?.state !== 3) throw new Refusal(0, '这个批次还没有激活追溯码')
    // Taken off twice, it keeps its first time.
    const delistedAt = plantState === '1' ? (batch.planting.delistedAt ?? new Date()) : null
    await own(db, user, plantings).update(batch.planting.id, { delistedAt })
    return ''
  }),

  handle(asked.getBatchTraceInfo, async ({ fields, user, db }) => {
    const batch = await findBatch(db, user, fields.plant_id)
    if (!batch?.planting.finishedAt) return ''
    const [codes] = await own(db, user, traceActivations).select(
      { first: min(traceActivations.start), count: countOf(traceActivations) },
      eq(traceActivations.plantingId, batch.planting.id),
    )
    return {
      finish_state: batch.state,
      batch_name: batch.planting.batchName,
      trace_code: String(codes?.first ?? ''),
      TraceCount: codes?.count ?? 0,
      origin: townOf((await farmOf(db, user))?.address ?? ''),
      ...(await keepingOf(db, batch.planting)),
    }
  }),

  handle(asked.countTraceCodes, async ({ user, db }) => ({ TraceCount: (await codesOf(db, user)).activated })),

  // No page reads when a grower last looked after their codes, so it isn't stored.
  handle(asked.recordTraceRequestDate, () => ''),
]
