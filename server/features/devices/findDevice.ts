import type { Question } from '../../answer'
import { catchUp } from '../../carryOut'
import { countAttempt, forgiveAttempt } from '../login/limits'

/**
 * Finds a device by its code for whoever asks. Codes are numbered in a row, so those that lead to nothing are counted,
 * for all kinds of devices together: nobody finds a free one by trying. Where `find` fails within a change, an Outcome
 * keeps the count.
 */
export async function findDevice<Device>(
  { user, address, db }: Pick<Question<object, boolean>, 'user' | 'address' | 'db'>,
  find: () => Promise<Device>,
): Promise<Device> {
  const limit = { name: `device codes tried by ${user ?? address}`, most: 10, minutes: 60 }
  await catchUp(db, (transaction) => countAttempt(transaction, limit))
  const device = await find()
  await catchUp(db, (transaction) => forgiveAttempt(transaction, limit))
  return device
}
