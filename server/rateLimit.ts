import { and, eq, gt, like, lt, sql } from 'drizzle-orm'
import type { Database } from './database'
import { Refusal } from './refusal'
import { attempts } from './tables'

export interface Limit {
  /** Says what is tried, and by whom or on whom. */
  name: string
  most: number
  minutes: number
  /** The message of the refusal; by default it says how long the limit lasts. */
  refusal?: string
}

/**
 * Counts an attempt before it is made, so that many at once don't slip through, and refuses one too many. Gives how many
 * more there may be.
 */
export async function countAttempt(db: Database, { name, most, minutes, refusal }: Limit, weight = 1): Promise<number> {
  const { count, until } = await tally(db, name, minutes, weight)
  if (count > most) throw new Refusal(3, refusal ?? `操作太频繁，请 ${timeTo(until)}后再试`, 429)
  return most - count
}

function timeTo(time: Date): string {
  const minutes = Math.ceil((time.getTime() - Date.now()) / 60_000)
  return minutes > 60 ? `${Math.ceil(minutes / 60)} 小时` : `${minutes} 分钟`
}

/** Counts without refusing anything; from one attempt on, for so many minutes. */
export async function tally(db: Database, name: string, minutes: number, weight = 1) {
  await forgetOldAttempts(db)
  const until = new Date(Date.now() + minutes * 60_000)
  const { count, until: endsAt } = attempts
  const isOver = sql`${endsAt} < ${sql.param(new Date(), endsAt)}`
  const [made] = await db
    .insert(attempts)
    .values({ name, count: weight, until })
    .onConflictDoUpdate({
      target: attempts.name,
      set: {
        count: sql`case when ${isOver} then 0 else ${count} end + ${weight}`,
        until: sql`case when ${isOver} then ${sql.param(until, endsAt)} else ${endsAt} end`,
      },
    })
    .returning()
  return made!
}

const hour = 60 * 60 * 1000
let nextCleaning = 0

async function forgetOldAttempts(db: Database) {
  if (Date.now() < nextCleaning) return
  nextCleaning = Date.now() + hour
  await db.delete(attempts).where(lt(attempts.until, new Date()))
}

export async function countOf(db: Database, name: string): Promise<number> {
  const [made] = await db
    .select()
    .from(attempts)
    .where(and(eq(attempts.name, name), gt(attempts.until, new Date())))
  return made?.count ?? 0
}

const longestMessage = 1000

/** Spam protection for texts that other users see. */
export async function admitMessage(db: Database, writer: string, text: string) {
  if (!text.trim() || text.length > longestMessage) throw new Refusal(0, '请求有误', 400)
  await countAttempt(db, { name: `message from ${writer}`, most: 5, minutes: 1 })
}

/** An attempt that succeeded was no guess. */
export const forgiveAttempt = (db: Database, { name }: Limit) =>
  db
    .update(attempts)
    .set({ count: sql`${attempts.count} - 1` })
    .where(eq(attempts.name, name))

/** Forgets everybody's attempts whose limit has a name that begins so. */
export const forgetAttempts = (db: Database, name: string) => db.delete(attempts).where(like(attempts.name, `${name}%`))
