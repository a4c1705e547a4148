import { toast } from '@/runtime/feedback/toast'
import { askToLogIn, loginLeft } from '@/runtime/pages/stack'
import { request, RequestFailed, upload, type Response } from '@/runtime/phone/http'
import { resultOf, type AskedWithIdempotencyKey, type Operation, type ReplyEnvelope } from './operation'
import { requestFor } from './requestFor'
import { $getUid, forgetUser, latestLogin } from './user'
import { sendWith, type IdempotencyKey } from './idempotencyKey'

/** An operation without fields of its own is asked without a second argument. */
type FieldsOf<Fields> = Record<never, never> extends Fields ? [fields?: Fields] : [fields: Fields]
/** A request that must not be carried out twice needs an idempotency key. */
type Given<Fields, Asked> = [Extract<Asked, AskedWithIdempotencyKey>] extends [never]
  ? FieldsOf<Fields>
  : [fields: Fields, idempotencyKey: IdempotencyKey]

/** Asks a server as the operation declares it. Fails only when no answer comes. */
export const ask = <Fields extends object, Reply, Asked>(
  operation: Operation<Fields, Reply> & Asked,
  ...given: Given<Fields, Asked>
) => send<Reply>(operation, given)

/** What an operation gives, or nothing where it has nothing. A refusal is a failure like no answer at all. */
export async function fetchResult<Fields extends object, Result, Asked>(
  operation: Operation<Fields, ReplyEnvelope<Result>> & Asked,
  ...given: Given<Fields, Asked>
): Promise<Result | undefined> {
  return resultIn(await send<ReplyEnvelope<Result>>(operation, given))
}

/** The same for a response of `$http`. */
export function resultIn<Result>(response: Response<ReplyEnvelope<Result>>): Result | undefined {
  if (Number(response.data?.code) !== 1) throw new RequestFailed(response)
  return resultOf(response.data)
}

/** The same for a bare operation, whose refusal comes in an envelope all the same. */
export async function fetchBare<Fields extends object, Reply extends object, Asked>(
  operation: Operation<Fields, Reply> & Asked,
  ...given: Given<Fields, Asked>
): Promise<Reply> {
  const response = await insist(send<Reply>(operation, given))
  if ('code' in response.data) throw new RequestFailed(response)
  return response.data
}

/** What the server said for the user when it refused; nothing where no answer came. */
export const refusalOf = (failure: unknown) =>
  (failure instanceof RequestFailed && (failure.response?.data as { msg?: string } | undefined)?.msg) || ''

/**
 * The client of the device pages. A header marks its requests, any status but 200 is a failure, and each page says the
 * method, since the devices tab asks some of the same operations by the other one.
 */
export const $http = { get: marked('GET'), post: marked('POST') }

function marked(method: 'GET' | 'POST') {
  return <Fields extends object, Reply, Asked>(
    operation: Operation<Fields, Reply> & Asked,
    ...given: Given<Fields, Asked>
  ) => insist(send<Reply>(operation, given, { method, headers: { a: '1' } }))
}

async function insist<Reply>(answer: Promise<Response<Reply>>) {
  const response = await answer
  if (response.statusCode !== 200) throw new RequestFailed(response)
  return response
}

interface Manner {
  method?: 'GET' | 'POST'
  headers?: Record<string, string>
}

async function send<Reply>(
  operation: Operation<unknown, Reply>,
  given: [fields?: object, idempotencyKey?: IdempotencyKey],
  { method = operation.method ?? 'GET', headers = {} }: Manner = {},
): Promise<Response<Reply>> {
  const asker = $getUid()
  const login = latestLogin()
  const [fields, idempotencyKey] = given
  const question = requestFor(operation, asker, fields)
  const sendIt = async (id?: string) => {
    const sending =
      operation.changes === 'upload'
        ? upload<Reply>(question.address, question.fields)
        : request<Reply>({ ...question, method, headers: id ? { ...headers, 'Idempotency-Key': id } : headers })
    return byOurServers(await sending, operation)
  }
  const response = await (idempotencyKey ? sendWith(idempotencyKey, operation, sendIt) : sendIt())
  if (response.statusCode !== 401) return response
  const isBack = hasLoggedIn(asker, login)
  // A change is made only when its user says so, and that may have been an hour ago.
  return !operation.changes && (await isBack) ? send(operation, given, { method, headers }) : response
}

/** With these, a gateway says that it heard nothing from our servers. */
const ofGateways = [502, 503, 504]

/** What a gateway says by itself is no answer: the servers may have done what they were asked. */
function byOurServers<Reply>(response: Response<Reply>, { bare }: Operation<unknown, Reply>) {
  const { code, msg } = (response.data ?? {}) as Partial<ReplyEnvelope<unknown>>
  const isReply = bare || (code !== undefined && msg !== undefined)
  if (!isReply || ofGateways.includes(response.statusCode)) throw new RequestFailed(response)
  return response
}

/** The servers don't know who asked this, or no longer. Waits for their login, and gives whether they are back. */
async function hasLoggedIn(asker: string | null, login: number) {
  // A login may have happened meanwhile, of the same user or of another.
  if (asker && asker === $getUid() && login === latestLogin()) {
    forgetUser()
    await askToLogIn()
    toast('登录已过期，请重新登录')
  }
  await loginLeft(asker)
  return Boolean($getUid()) && (!asker || asker === $getUid())
}
