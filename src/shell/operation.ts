/** Open to the servers as well: both sides read the same declaration of an operation. */

/** The product's servers and the services beside them; settings.ts says where each one is. */
export type ServerName = 'app' | 'iot' | 'field' | 'mall' | 'phone' | OutsideService

/** Services of others. Phones ask them through our servers, which hold their keys. */
export type OutsideService =
  'recognition' | 'registry' | 'weather' | 'address' | 'speech' | 'registration' | 'geocoder' | 'fertigation'

export interface OperationAddress {
  server: ServerName
  /** Below the server's base address. A part like ":code" is filled with the field of that name. */
  path: string
  /** Sent exactly as declared: '000' stays three zeros. */
  key?: number | string
  /** The field that carries the key, where it isn't `key`. */
  keyField?: 't'
  method?: 'GET' | 'POST'
  /** Most operations carry the time under `t`. */
  untimed?: true
  /** For so many ms the phone waits for an answer; a minute, where nothing is said. */
  patience?: number
  /** What it does to what the servers keep. Without this, its answer can only read. */
  changes?: Changes
}

/** The key that a request carries. What most of them have under `t` is the time. */
export const keyIn = ({ key, t }: Record<string, unknown>) => key ?? (Number(t) ? undefined : t)

/**
 * `once`, where in doubt: a repeat gets the first reply and does nothing more.
 * `correctable`, for a form that adds a thing: the same, but a corrected repeat changes what the first one added.
 * Both need an `IdempotencyKey`, by which the servers recognise a retry; `idempotencyKey.ts` has the rule.
 * `repeatable`: it says how something shall be, as a switch does, so that a repeat is carried out again.
 * `upload`: the same, and one of its fields is a file, so that it may be larger than any text.
 */
export type Changes = 'once' | 'correctable' | 'repeatable' | 'upload'

export interface AskedWithIdempotencyKey {
  changes: 'once' | 'correctable'
}
interface AskedPlainly {
  changes?: 'repeatable' | 'upload'
}

/** The reply of nearly every operation: 1 is success, `msg` is for the user, `result` is '' when there is nothing. */
export interface ReplyEnvelope<Result> {
  code: number
  msg: string
  result: Result | ''
}

export interface Operation<Fields, Reply, Personal extends boolean = boolean> extends OperationAddress {
  /** The field that names the signed-in user: the app fills it in, and the server holds it against the session. */
  user?: string
  personal: Personal
  bare: boolean
  /** Only there for the types. */
  readonly types?: { fields: Fields; reply: Reply }
}

/** Only an upload carries files: anywhere else they would arrive as nothing. */
type AddressFor<Fields> = OperationAddress & (File extends Fields[keyof Fields] ? { changes: 'upload' } : unknown)

/** The type of an operation tells whether it is sent with an idempotency key. */
interface Declare<Personal extends boolean, Bare extends boolean> {
  <Fields, Result>(
    address: AddressFor<Fields> & AskedWithIdempotencyKey & { user?: string },
  ): Operation<Fields, ReplyWith<Result, Bare>, Personal> & AskedWithIdempotencyKey
  <Fields, Result>(
    address: AddressFor<Fields> & { user?: string },
  ): Operation<Fields, ReplyWith<Result, Bare>, Personal> & AskedPlainly
}
type ReplyWith<Result, Bare> = Bare extends true ? Result : ReplyEnvelope<Result>

const declare = <Personal extends boolean, Bare extends boolean>(personal: Personal, bare: Bare) =>
  ((address: OperationAddress) => ({ ...address, personal, bare })) as Declare<Personal, Bare>

/** An operation on what belongs to the signed-in user. The servers take the user from the session, not from a field. */
export const personalOperation = declare(true, false)
/** A public operation: it needs no session. */
export const openOperation = declare(false, false)
/** The same two, whose reply is the record itself, without an envelope. */
export const personalBareOperation = declare(true, true)
export const bareOperation = declare(false, true)

/** What a reply carries, or nothing where it came empty or as something else than an envelope. */
export const resultOf = <Result>(reply: ReplyEnvelope<Result> | undefined): Result | undefined =>
  reply?.result || undefined
