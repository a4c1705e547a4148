import { eq, lt } from 'drizzle-orm'
import type { Context } from 'hono'
import { Outcome, type Answer } from './answer'
import type { Database } from './database'
import { readSession, type Session } from './session'
import { replies } from './tables'
import { digestOf } from './tokens'

type Work = (db: Database, session: Session) => Promise<unknown>

/** Gives the reply to a request. What changes something does so in one transaction: altogether, or not at all. */
export async function carryOut(request: Context, { operation, inSteps }: Answer, db: Database, work: Work) {
  if (!operation.changes) return work(onlyReading(db, request), await readSession(request, db))
  if (inSteps) return work(db, await readSession(request, db))
  const id = operation.changes === 'once' && request.req.header('idempotency-key')
  if (id) await forgetOldReplies(db)
  return db.transaction(async (transaction) => {
    const session = await readSession(request, transaction)
    const carriedOut = () => work(transaction, session).catch(replyOfOutcome)
    if (!id) return carriedOut()
    // A guest's id is known to nobody else, and may be what signs them in.
    const asker = operation.personal ? session.user : 'guest'
    return once(transaction, session, digestOf([asker, operation.path, operation.key, id].join(' ')), carriedOut)
  })
}

/** Does the work unless it was done before, or is being done: then it waits for that reply and gives it. */
async function once(db: Database, session: Session, digest: string, work: () => Promise<unknown>) {
  const isThis = eq(replies.digest, digest)
  const [isNew] = await db.insert(replies).values({ digest, givenAt: new Date() }).onConflictDoNothing().returning()
  if (!isNew) {
    const [first] = await db.select().from(replies).where(isThis)
    if (first?.session) await session.takeUp(first.session)
    return first?.reply
  }
  const before = session.digest()
  const reply = await work()
  const begun = session.digest()
  await db
    .update(replies)
    .set({ reply, session: begun === before ? null : begun })
    .where(isThis)
  return reply
}

function replyOfOutcome(error: unknown) {
  if (error instanceof Outcome) return error.reply
  throw error
}

const hour = 60 * 60 * 1000
/** Longer than phones keep the ids of what got no answer. */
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
