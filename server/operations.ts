/*
 * Turns a list of handlers into a Hono app. At the start each handler is filed in `byAddress`
 * under its path and key; for a request, `respond` reads the fields, finds the handler there and
 * passes both to `reply`. That waits for the client's turn, lets the handler prepare and run, and
 * makes JSON of the result or of a `Refusal`, while other errors are thrown on. Requests without a
 * handler end in `unanswered`.
 */
import { Hono, type Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { keyIn } from '../src/shell/operation'
import { bases } from '../src/shell/settings'
import { readAddress } from './address'
import type { Handler } from './handler'
import { logInFirst, Refusal } from './refusal'
import { runHandler } from './runHandler'
import { isTooLarge, unlessOvertaken, type Database } from './database'
import { queueFairly } from './fairQueue'
import { inOneLine } from './log'
import { jsonReply } from './jsonReply'
import { readPhone } from './phone/phone'
import { readFields, type Values } from './requestFields'
import { clientOf } from './client'

/** Finds the handler of each request of the app: by its path, and by its key where several share one. */
export function routeOperations(handlers: Handler[], db: Database) {
  const app = new Hono()
  const byAddress = new Map<string, Handler>()

  for (const handler of handlers) {
    const address = addressOf(handler)
    const name = nameOf(address, handler.operation.key)
    if (byAddress.has(name)) {
      // An empty key gives `<address> key=`, with which the names of all keys at this path begin.
      const taken = [...byAddress.keys()].filter((other) => other.startsWith(nameOf(address, '')))
      throw new Error(`Two operations for ${name}. Any key is free there but these: ${taken.join(', ')}`)
    }
    byAddress.set(name, handler)
    // A path shared by several operations is registered once for each. That does no harm: the
    // first registration answers, and `respond` looks for the key itself.
    app.on(['GET', 'POST'], address, (request) => respond(request, address))
  }

  async function respond(request: Context, path: string) {
    const values = await readFields(request)
    // The name without a key comes second, so an operation that has none still answers when a
    // request carries one.
    const handler = byAddress.get(nameOf(path, keyIn(values))) ?? byAddress.get(nameOf(path))
    return handler ? reply(request, handler, values) : unanswered(request, values)
  }

  async function reply(request: Context, handler: Handler, values: Values) {
    const { operation, run, prepare } = handler
    const client = clientOf(request)
    const asked = { fields: orEmpty(values), phone: readPhone(request), address: readAddress(request), client }
    // The inner `db` hides the outer one: `run` must query through what `runHandler` hands over,
    // while `prepare` gets the outer.
    const carryOutNow = (prepared: unknown) =>
      runHandler(request, handler, values, db, async (db, session, form) => {
        // Where the operation names no field for the user, the session's user is compared with
        // itself, which turns away guests only.
        if (operation.personal) demandOwner(session.user, operation.user ? values[operation.user] : session.user)
        if (prepared instanceof Refusal) throw prepared
        const result = await run({ ...asked, user: session.user, session, form, db } as never, prepared as never)
        return operation.bare ? result : { code: 1, msg: '操作成功', result }
      })
    const carryOut = async () => {
      // Stays outside `unlessOvertaken`, so the slow work isn't done again if that calls its
      // function more than once.
      const prepared = await prepare?.({ ...asked, db } as never).catch(keepRefusal)
      return unlessOvertaken(() => carryOutNow(prepared))
    }
    const { signal } = request.req.raw
    /** A phone that has given up waiting reads no answer. What it wanted changed is changed all the same. */
    const isGivenUp = () => signal.aborted && !operation.changes
    try {
      return jsonReply(request, await queueFairly(client, () => (isGivenUp() ? Promise.reject(givenUp) : carryOut())))
    } catch (error) {
      const refusal = isTooLarge(error) ? new Refusal(0, '请求有误', 400) : error
      if (!(refusal instanceof Refusal)) throw refusal
      return request.json(refusal.reply, refusal.status)
    }
  }

  // Comes after the operations, so it gets only what none of them took.
  for (const base of Object.values(bases)) {
    app.all(`${base}/*`, async (request) => unanswered(request, await readFields(request)))
  }
  return app
}

const givenUp = new Refusal(0, '已取消')

function keepRefusal(error: unknown) {
  if (error instanceof Refusal) return error
  throw error
}

export const addressOf = ({ operation }: Handler) => bases[operation.server] + operation.path

const nameOf = (address: string, key?: unknown) => (key === undefined ? address : `${address} key=${key}`)

/** The session says who the user is. A request that names another one comes from a phone that missed a login. */
function demandOwner(user: number | null, named: unknown) {
  // Compared as texts, since a field `'7'` has to match the id 7. A missing field reads as
  // `'undefined'` and is refused.
  if (user === null || String(named) !== String(user)) throw logInFirst
}

/**
 * `Object.hasOwn` makes inherited names such as `toString` read as `''` too.
 */
const orEmpty = (values: Values) =>
  new Proxy(values, { get: (all, name: string) => (Object.hasOwn(all, name) ? all[name] : '') })

function unanswered(request: Context, values: Values) {
  const name = nameOf(request.req.path, keyIn(values))
  console.error(`没有应答：${request.req.method} ${inOneLine(name)}`)
  return request.json({ code: 0, msg: '服务暂未开放', result: '' }, 501 as ContentfulStatusCode)
}
