import type { Database } from './database'
import { profiles } from './features/profile/tables'
import { own } from './own'
import { users } from './tables'

/** Who a user is, for every reply that shows a person. */
export async function readPerson(db: Database, userId: number) {
  const { name, headPicture, phone, isAdministrator } = await own(db, userId, users).get()
  const profile = await own(db, userId, profiles).find()
  return {
    name,
    headPicture: headPicture ?? '/denglu.png',
    phone: phone ?? '',
    isAdministrator,
    farmAddress: profile?.farmAddress ?? '',
  }
}
