import { eq, lt, sql } from 'drizzle-orm'
import type { Context } from 'hono'
import type { Changes } from '../src/shell/operation'
import { clientOf } from './client'
import { giveWay } from './fairQueue'
import type { Handler } from './handler'
import { Outcome } from './refusal'
import type { Database } from './database'
import { Form } from './form'
import type { Values } from './requestFields'
import { readSession, type Session } from './session'
import { replies } from './tables'
import { digestOf } from './tokens'

type Work = (db: Database, session: Session, form: Form) => Promise<unknown>

/** Gives the reply to a request. What changes something does so in one transaction: altogether, or not at all. */
export async function runHandler(
  request: Context,
  { operation, inSteps }: Handler,
  values: Values,
  db: Database,
  work: Work,
) {
  const { changes, personal, path, key } = operation
  const alone = async (db: Database, reach = db) => {
    const session = await readSession(request, db)
    return work(reach, session, new Form(db, changes, session.user, clientOf(request)))
  }
  if (!changes) return alone(db, onlyReading(db, request))
  if (inSteps) return alone(db)
  const idempotencyKey = (changes === 'once' || changes === 'correctable') && request.req.header('idempotency-key')
  if (!idempotencyKey) return db.transaction((transaction) => alone(transaction).catch(replyOfOutcome))
  const [id, sent = ''] = idempotencyKey.split('/')
  const count = Number.parseInt(sent) || 0
  // When the phone asked is no part of what it asked.
  const fields = { ...values, t: '' }
  await forgetOldReplies(db)
  return db.transaction(async (transaction) => {
    const session = await readSession(request, transaction)
    // Without a session, the key alone identifies the guest: it is random, and its reply may sign them in.
    const wanted = [personal ? session.user : 'guest', path, key, id].join(' ')
    const asked = digestOf(wanted + JSON.stringify(fields))
    // With `correctable`, changed fields correct what the first request added. Elsewhere they make another request.
    const digest = changes === 'correctable' ? digestOf(wanted) : asked
    return runIdempotent(
      transaction,
      session,
      { digest, asked, changes, count, client: clientOf(request) },
      work,
    ).catch(replyOfOutcome)
  })
}

interface Attempt {
  digest: string
  asked: string
  changes: Changes
  count: number
  client: string
}

/**
 * Does the work unless it was done before, or is being done: then it waits for that reply and gives it. What didn't
 * come about is tried again. A correction is carried out on what the form has added, unless a later one was quicker.
 */
async function runIdempotent(db: Database, session: Session, attempt: Attempt, work: Work) {
  const { digest, asked, changes, count, client } = attempt
  const latest = sql<number>`greatest(${replies.latest}, ${count})`
  const [before] = await db
    .insert(replies)
    .values({ digest, latest: count, givenAt: new Date() })
    .onConflictDoUpdate({ target: replies.digest, set: { latest } })
    .returning()
  const isOld = before!.asked === asked || before!.latest > count
  if (before!.reply && isOld) {
    if (before!.session) await session.takeUp(before!.session)
    return before!.reply
  }
  const form = new Form(db, changes, session.user, client, before!.added ?? undefined)
  const sessionBefore = session.digest()
  const reply = await work(db, session, form)
  const begun = session.digest()
  await db
    .update(replies)
    .set({ reply, asked, added: form.added, session: begun === sessionBefore ? null : begun })
    .where(eq(replies.digest, digest))
  return reply
}

function replyOfOutcome(error: unknown) {
  if (error instanceof Outcome) return error.reply
  throw error
}

const hour = 60 * 60 * 1000
/** For how long a reply is repeated to the same idempotency key. */
const kept = 48 * hour
let nextCleaning = 0

async function forgetOldReplies(db: Database) {
  if (Date.now() < nextCleaning) return
  nextCleaning = Date.now() + hour
  await db.delete(replies).where(lt(replies.givenAt, new Date(Date.now() - kept)))
}

const writing = ['insert', 'update', 'delete', 'execute', 'transaction']
const behind = new WeakMap<Database, Database>()

/** A declaration that forgot to say that it changes something shows the first time that it is answered. */
function onlyReading(db: Database, { req }: Context): Database {
  const reader = new Proxy(db, {
    get(database, name) {
      if (writing.includes(String(name))) throw new Error(`${req.path} changes something, but isn't declared so`)
      const part: unknown = Reflect.get(database, name)
      return typeof part === 'function' ? (part.bind(database) as unknown) : part
    },
  })
  behind.set(reader, db)
  return reader
}

/** Brings up to date what a request reads, such as the wallet after a payment: the one change that it needn't declare. */
export const catchUp = <Result>(db: Database, work: (transaction: Database) => Promise<Result>) =>
  (behind.get(db) ?? db).transaction(work)

/** The same for many things, each in a transaction of its own, between which other clients have their turn. */
export async function catchUpEach<Thing>(
  db: Database,
  things: Thing[],
  work: (transaction: Database, thing: Thing) => Promise<void>,
) {
  for (const thing of things) {
    await catchUp(db, (transaction) => work(transaction, thing))
    // Anything but a reader may be within a transaction.
    if (behind.has(db)) await giveWay()
  }
}
