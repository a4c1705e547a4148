import type { Database } from '../../database'
import type { OperationRequest } from '../../handler'
import { countOf, forgetAttempts, tally } from '../../rateLimit'

/** Who tries something. */
export type Client = Pick<OperationRequest<object, false>, 'phone' | 'address'>

const loginsOf = (number: string) => `login of ${number} on `
const loginOf = (number: string, { phone }: Client) => loginsOf(number) + phone.id()

/** Trusts this phone for half a year as one on which the owner of the number has signed in. */
export const rememberPhone = (db: Database, client: Client, number: string) =>
  tally(db, loginOf(number, client), 180 * 24 * 60)

/** None of the phones on which this number has signed in is its owner's for sure any more. */
export const forgetPhones = (db: Database, number: string) => forgetAttempts(db, loginsOf(number))

export interface Requester {
  isOwner: boolean
  requester: string
}

/**
 * To what a rate limit for attempts on a number applies: to the phone if its owner has signed in there, or else to the
 * network address. So strangers can't lock owners out of their own phones, even from the same network.
 */
export async function requesterOf(db: Database, client: Client, number: string): Promise<Requester> {
  const isOwner = (await countOf(db, loginOf(number, client))) > 0
  return { isOwner, requester: isOwner ? client.phone.id() : client.address }
}
