import { Hono, type Context } from 'hono'
import type { ContentfulStatusCode } from 'hono/utils/http-status'
import { keyIn } from '../src/shell/operation'
import { bases } from '../src/shell/settings'
import { readAddress } from './address'
import { logInFirst, Refusal, type Answer } from './answer'
import { carryOut } from './carryOut'
import { isTooLarge, unlessOvertaken, type Database } from './database'
import { inLine } from './inLine'
import { inOneLine } from './log'
import { packed } from './packed'
import { readPhone } from './phone/phone'
import { receive, type Values } from './receive'
import { askerOf } from './session'

/** Finds the answer to each request of the app: by its path, and by its key where several share one. */
export function answerOperations(answers: Answer[], db: Database) {
  const app = new Hono()
  const byAddress = new Map<string, Answer>()

  for (const answer of answers) {
    const address = addressOf(answer)
    const name = nameOf(address, answer.operation.key)
    if (byAddress.has(name)) throw new Error(`Two answers to ${name}`)
    byAddress.set(name, answer)
    app.on(['GET', 'POST'], address, (request) => respond(request, address))
  }

  async function respond(request: Context, path: string) {
    const values = await receive(request)
    const answer = byAddress.get(nameOf(path, keyIn(values))) ?? byAddress.get(nameOf(path))
    return answer ? reply(request, answer, values) : unanswered(request, values)
  }

  async function reply(request: Context, answer: Answer, values: Values) {
    const { operation, give } = answer
    const carryOutNow = () =>
      carryOut(request, answer, values, db, async (db, session, form) => {
        if (operation.personal) demandOwner(session.user, operation.user ? values[operation.user] : session.user)
        const asker = { user: session.user, session, form, phone: readPhone(request), address: readAddress(request) }
        const result = await give({ fields: orEmpty(values), ...asker, db } as never)
        return operation.bare ? result : { code: 1, msg: '操作成功', result }
      })
    try {
      return packed(request, await inLine(askerOf(request), () => unlessOvertaken(carryOutNow)))
    } catch (error) {
      const refusal = isTooLarge(error) ? new Refusal(0, '请求有误', 400) : error
      if (!(refusal instanceof Refusal)) throw refusal
      return request.json(refusal.reply, refusal.status)
    }
  }

  for (const base of Object.values(bases)) {
    app.all(`${base}/*`, async (request) => unanswered(request, await receive(request)))
  }
  return app
}

export const addressOf = ({ operation }: Answer) => bases[operation.server] + operation.path

const nameOf = (address: string, key?: unknown) => (key === undefined ? address : `${address} key=${key}`)

/** The session decides who asks. A phone that names somebody else has missed a login, and needs another one. */
function demandOwner(user: number | null, named: unknown) {
  if (user === null || String(named) !== String(user)) throw logInFirst
}

const orEmpty = (values: Values) =>
  new Proxy(values, { get: (all, name: string) => (Object.hasOwn(all, name) ? all[name] : '') })

function unanswered(request: Context, values: Values) {
  const name = nameOf(request.req.path, keyIn(values))
  console.error(`没有应答：${request.req.method} ${inOneLine(name)}`)
  return request.json({ code: 0, msg: '服务暂未开放', result: '' }, 501 as ContentfulStatusCode)
}
