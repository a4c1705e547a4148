/*
 * Handles the settings page and the upload of a head picture. `textsSent` turns the app's field
 * names into column names; the name then goes to `users` and all else to `profiles` in a single
 * upsert. Reading goes the other way and joins both with the name of the user's enterprise.
 */
import { editProfile, uploadProfileLogo } from '../../../src/features/profile/operations'
import { handle, handleInSteps } from '../../handler'
import { logInFirst, Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { keepPicture } from '../../pictures/uploads'
import { users } from '../../tables'
import { enterprises, profiles } from './tables'
import { textsSent } from './texts'

/** Under which name the app sends a user's name, and what the columns of `profiles` hold. */
const columns = {
  username: 'name',
  title: 'signature',
  farmAddress: 'farmAddress',
  farmName: 'farmName',
  contacts: 'contact',
  weixin: 'weixin',
  bankNum: 'bankNumber',
} as const

export const settingsHandlers = [
  handle(editProfile, async ({ fields, user, db }) => {
    // Reading ends here, so other fields sent along with `info` are ignored.
    if (fields.info) return readSettings(db, user)
    if (fields.id && fields.id !== String(user)) throw logInFirst
    // The name is split off because `profiles` has no such column; what remains can be written
    // there as it is.
    const { name, ...change } = textsSent(fields, columns)
    // Undefined means that no name was sent, and the old one stays. An empty name was sent, and
    // `rename` refuses it before the profile is written.
    if (name !== undefined) await rename(db, user, name)
    // When only the name was sent, nothing is left to set, and an upsert with an empty `set` would
    // be no valid SQL.
    if (Object.keys(change).length) {
      const values = { userId: user, ...change }
      await db.insert(profiles).values(values).onConflictDoUpdate({ target: profiles.userId, set: change })
    }
    return { mes: 1 as const }
  }),

  handleInSteps(uploadProfileLogo, async ({ fields, user, client, db }) => {
    const headPicture = await keepPicture(db, { user, client }, fields.file)
    await own(db, user, users).update(user, { headPicture })
    return headPicture
  }),
]

/** Posts and answers stand under this name, so there must be one. */
async function rename(db: Database, user: number, name: string) {
  if (!name) throw new Refusal(0, '昵称不能为空')
  await own(db, user, users).update(user, { name })
}

/**
 * Only the user's own row must exist. Without a profile or an enterprise, their fields are null.
 */
async function readSettings(db: Database, user: number) {
  const { name, phone, headPicture } = await own(db, user, users).get()
  const profile = await own(db, user, profiles).find()
  const company = await own(db, user, enterprises).find()
  return {
    userName: name,
    title: profile?.signature || null,
    phone: phone ?? '',
    farmAddress: profile?.farmAddress || null,
    logo: headPicture,
    farmName: profile?.farmName || null,
    companyName: company?.name ?? null,
    contacts: profile?.contact || null,
    weixin: profile?.weixin || null,
    bankNum: profile?.bankNumber || null,
  }
}
