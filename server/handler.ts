import { dateText, readDateTime, shanghai } from '../src/shell/dates'
import type { Operation, ReplyEnvelope } from '../src/shell/operation'
import type { Database } from './database'
import type { Form } from './form'
import type { Phone } from './phone/phone'
import type { Session } from './session'

/** What a request carries: texts, and lists and records as their JSON. What wasn't sent reads as ''. */
export type Received<Fields> = { [Name in keyof Fields]-?: Fields[Name] extends File ? File : string }

export interface OperationRequest<Fields, Personal> {
  fields: Received<Fields>
  /** From the session, never from the request. */
  user: Personal extends true ? number : number | null
  session: Session
  phone: Phone
  /** The network address from which the request comes. */
  address: string
  /** For operations that are declared `correctable`. */
  form: Form
  db: Database
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each answer knows its own operation's types
type AnyOperation = Operation<any, any>

type RequestOf<Asked> =
  Asked extends Operation<infer Fields, unknown, infer Personal> ? OperationRequest<Fields, Personal> : never

type GivenTo<Asked> =
  Asked extends Operation<unknown, infer Reply>
    ? Reply extends ReplyEnvelope<infer Result>
      ? Result | ''
      : Reply
    : never

export interface Handler {
  operation: AnyOperation
  run: (request: never) => unknown
  inSteps?: true
}

/** Answers an operation with its result, which the reply envelope carries under code 1. */
export const handle = <Asked extends AnyOperation>(
  operation: Asked,
  run: (request: RequestOf<Asked>) => GivenTo<Asked> | Promise<GivenTo<Asked>>,
): Handler => ({ operation, run })

/**
 * For a repeatable change with slow work in between, such as shrinking a picture, for which the database shouldn't
 * wait: each query stands by itself, and a refusal takes nothing back.
 */
export const handleInSteps: typeof handle = (operation, run) => ({ ...handle(operation, run), inSteps: true })

/** Thrown to answer with another code than 1, and a message that the app may show. What was written is taken back. */
export class Refusal extends Error {
  constructor(
    readonly code: number,
    message = '',
    readonly status: 200 | 400 | 401 | 403 | 404 | 429 = 200,
  ) {
    super(message)
  }

  get reply() {
    return { code: this.code, msg: this.message, result: '' }
  }
}

export const logInFirst = new Refusal(0, '请先登录', 401)

/** For pages that read the reason from the result. */
export class SpokenRefusal extends Refusal {
  override get reply() {
    return { ...super.reply, result: this.message }
  }
}

/** Thrown to answer with another code as well, but what was written stays: a paid order, or the count of wrong guesses. */
export class Outcome extends Refusal {}

const badRequest = new Refusal(0, '请求有误', 400)

/** A switch as it came in a field; whatever else comes changes nothing. */
export function flag(text: string): boolean {
  if (text !== '0' && text !== '1') throw badRequest
  return text === '1'
}

/** An id or a count as it came in a field; anything else is no request that the app would send. */
export function wholeNumber(text: string): number {
  if (!/^\d{1,9}$/.test(text)) throw badRequest
  return Number(text)
}

/** What was measured, such as an area, as it came in a field; whatever isn't within its bounds is refused. */
export function amount(text: string, { from = 0, below = Infinity, refusal = badRequest } = {}): number {
  const number = /^\s*(\d+\.?\d*|\.\d+)\s*$/.test(text) ? Number(text) : NaN
  if (!(number >= from && number < below)) throw refusal
  return number
}

/** A longitude or latitude as it came in a field; null where there is none. */
export const degrees = (text: string) => (text && Math.abs(Number(text)) <= 180 ? Number(text) : null)

/** How many rows of a list stand before the page that a field names. Operations count pages from 0 or from 1. */
export const rowsBefore = (page: string, pageSize: number, firstPage: 0 | 1) =>
  Math.max(0, wholeNumber(page) - firstPage) * pageSize

/** A day as it came in a field, such as "2027-01-01", also with a time behind it; it must be there, and not far away. */
export function calendarDay(text: string): string {
  const day = text.slice(0, 10)
  const time = readDateTime(day)
  const isNear = Math.abs(time.diff(shanghai(), 'year')) < 50
  if (!isNear || dateText(time) !== day) throw new Refusal(0, '日期有误')
  return day
}

/** The fields of a form that sends only what its user has changed: the rest stays as it is stored. */
export function overStored<Stored extends Record<string, string | number | null>>(
  stored: Stored,
  changed: { [Name in keyof Stored]?: string },
) {
  const texts = Object.entries(stored).map(([name, value]) => [name, String(value ?? '')])
  return { ...Object.fromEntries(texts), ...changed } as Record<keyof Stored, string>
}

/** A text as it came in a field, no longer than that field: both count characters, so that no emoji is cut in half. */
export const limited = (text: string, most: number) => [...text.trim()].slice(0, most).join('')
