import type { Database } from '../../database'
import type { OperationRequest } from '../../handler'
import { countOf, forgetAttempts, tally } from '../../rateLimit'

/** Who tries something. */
export type Client = Pick<OperationRequest<object, false>, 'phone' | 'address'>

const loginsOf = (number: string) => `login of ${number} on `
const loginOf = (number: string, { phone }: Client) => loginsOf(number) + phone.id()

/** Remembers for half a year that whoever owns a number has signed in on this phone. */
export const rememberPhone = (db: Database, client: Client, number: string) =>
  tally(db, loginOf(number, client), 180 * 24 * 60)

/** None of the phones on which this number has signed in is its owner's for sure any more. */
export const forgetPhones = (db: Database, number: string) => forgetAttempts(db, loginsOf(number))

export interface Requester {
  isOwner: boolean
  requester: string
}

/**
 * On whom it counts what somebody tries on a number: on its owner's phone, or else on the network address. So strangers
 * lock nobody out of their own phone, wherever they and the phone are.
 */
export async function requesterOf(db: Database, client: Client, number: string): Promise<Requester> {
  const isOwner = (await countOf(db, loginOf(number, client))) > 0
  return { isOwner, requester: isOwner ? client.phone.id() : client.address }
}
