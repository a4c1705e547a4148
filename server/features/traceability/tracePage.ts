import { and, eq, gt, lte, sql } from 'drizzle-orm'
import { Hono, type Context } from 'hono'
import { dateText } from '../../../src/shell/dates'
import { readAddress } from '../../address'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { inQueue } from '../../fairQueue'
import { readPerson } from '../../person'
import { digestOf } from '../../tokens'
import { countAttempt, type Limit } from '../../rateLimit'
import { scheduleOf } from '../plantings/schedule'
import { plantings } from '../plantings/tables'
import { farmOf, keepingOf, traceState } from './batches'
import { readPageSettings } from './pageSettings'
import { traceActivations, traceScans } from './tables'
import { showBatch, showNothing } from './tracePageView'

type Planting = typeof plantings.$inferSelect

/** Printed codes name the page with two slashes, which some proxies make one. */
const addresses = ['/h5//', '/h5/'].map((base) => `${base}pages/H5ShareView/traceCodeInfo/traceCodeInfo`)

/**
 * The web page behind the printed code on a product. It doesn't load the app, so that it opens at once on a buyer's phone.
 * A buyer who follows its link into the app comes back here when they leave that page.
 */
export function serveTracePage(db: Database) {
  const app = new Hono()
  app.on('GET', addresses, inQueue, async (request) => {
    const code = request.req.query('traceCode') ?? ''
    const batch = /^\d{1,8}$/.test(code) ? await findTraced(db, Number(code)) : undefined
    if (!(await mayRead(db, readAddress(request), batch?.planting.id))) {
      return request.html(showNothing('查询太频繁', '请一小时后再扫。'), 429)
    }
    if (!batch) return request.html(showNothing('没有找到这个追溯码', '请核对包装上的号码，或重新扫一次。'), 404)
    if (batch.state !== 1)
      return request.html(showNothing('这批产品已停止追溯', '种植户已将它下架，追溯信息不再公开。'))

    const { planting } = batch
    if (request.req.method === 'GET' && (await isNewScan(db, request, planting.id))) await countScan(db, planting.id)
    return request.html(showBatch({ code, planting, ...(await readTraced(db, planting)) }))
  })
  return app
}

/** Who comes back from the message form, or loads the page again, hasn't scanned again. */
function isNewScan(db: Database, request: Context, plantingId: number) {
  const phone = digestOf(`${readAddress(request)} ${request.req.header('user-agent')}`)
  return isWithinLimit(db, { name: `scan of ${plantingId} by ${phone}`, most: 1, minutes: 10 })
}

/** Codes are numbered in a row. Buyers read few batches in an hour; a script that collects phone numbers reads hundreds. */
async function mayRead(db: Database, address: string, plantingId?: number) {
  const isKnown =
    plantingId && !(await isWithinLimit(db, { name: `batch ${plantingId} read from ${address}`, most: 1, minutes: 60 }))
  return isKnown || isWithinLimit(db, { name: `trace pages read from ${address}`, most: 300, minutes: 60 })
}

async function isWithinLimit(db: Database, limit: Limit) {
  try {
    await countAttempt(db, limit)
    return true
  } catch (error) {
    if (error instanceof Refusal) return false
    throw error
  }
}

async function findTraced(db: Database, code: number) {
  const [found] = await db
    .select({ planting: plantings, state: traceState })
    .from(traceActivations)
    .innerJoin(plantings, eq(plantings.id, traceActivations.plantingId))
    .where(and(lte(traceActivations.start, code), gt(traceActivations.end, code)))
  return found
}

async function readTraced(db: Database, planting: Planting) {
  return {
    farm: await farmOf(db, planting.userId),
    keeping: await keepingOf(db, planting),
    grower: await readPerson(db, planting.userId),
    shown: await readPageSettings(db, planting.userId),
    stages: (await scheduleOf(db, planting)).lifelist,
  }
}

export type Traced = Awaited<ReturnType<typeof readTraced>> & { code: string; planting: Planting }

const countScan = (db: Database, plantingId: number) =>
  db
    .insert(traceScans)
    .values({ plantingId, day: dateText(), count: 1 })
    .onConflictDoUpdate({
      target: [traceScans.plantingId, traceScans.day],
      set: { count: sql`${traceScans.count} + 1` },
    })
