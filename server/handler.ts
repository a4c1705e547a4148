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
  /** For rate limits: the user's id, or the network address of a guest or an account without a phone number. */
  client: string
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
  run: (request: never, prepared: never) => unknown
  inSteps?: true
  prepare?: (request: never) => Promise<unknown>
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

/**
 * For a change that begins with slow work, such as hashing a password: `prepare` does that before the transaction begins,
 * each query by itself, and `run` gets what came of it. What `prepare` refuses is refused, unless the request is the
 * repetition of one that was carried out.
 */
export const handlePrepared = <Asked extends AnyOperation, Prepared>(
  operation: Asked,
  prepare: (request: Pick<RequestOf<Asked>, 'fields' | 'phone' | 'address' | 'db'>) => Promise<Prepared>,
  run: (request: RequestOf<Asked>, prepared: Prepared) => GivenTo<Asked> | Promise<GivenTo<Asked>>,
): Handler => ({ operation, prepare, run })
