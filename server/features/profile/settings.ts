/*
 * Reads and changes a user's settings, which lie in three tables: name, phone and head picture in
 * `users`, the rest in `profiles`, and the company's name in `enterprises`. One operation serves
 * both ways: with `info` it returns the settings, otherwise it saves the fields that were sent.
 * The head picture has an operation of its own.
 */
import { eq } from 'drizzle-orm'
import { editProfile, uploadProfileLogo } from '../../../src/features/profile/operations'
import { answer, answerInSteps, Refusal } from '../../answer'
import type { Database } from '../../database'
import { own } from '../../own'
import { keepPicture } from '../../pictures/uploads'
import { users } from '../../tables'
import { enterprises, profiles } from './tables'

/** Under which name the app sends what a column of `profiles` holds. */
const columns = {
  title: 'signature',
  farmAddress: 'farmAddress',
  farmName: 'farmName',
  contacts: 'contact',
  weixin: 'weixin',
  bankNum: 'bankNumber',
} as const

const longest = 200

export const settingsAnswers = [
  answer(editProfile, async ({ fields, user, db }) => {
    if (fields.info) return readSettings(db, user)
    if (fields.id && fields.id !== String(user)) throw new Refusal(0, '无权访问', 403)
    // Measured before trimming and before anything is written, so one text that is too long stops
    // the whole change.
    const tooLong = Object.values(fields).some((text) => text.length > longest)
    if (tooLong) throw new Refusal(0, '内容太长了')
    if ('username' in fields) await rename(db, user, fields.username.trim())
    // Only fields that were sent are touched, and an empty one clears its column. Each is an
    // upsert: with `title` and `weixin` sent by a new user, the first creates the profile row and
    // the second updates it.
    for (const [name, column] of Object.entries(columns)) {
      if (!(name in fields)) continue
      const change = { [column]: fields[name as keyof typeof columns].trim() }
      const values = { userId: user, ...change }
      await db.insert(profiles).values(values).onConflictDoUpdate({ target: profiles.userId, set: change })
    }
    return { mes: 1 as const }
  }),

  answerInSteps(uploadProfileLogo, async ({ fields, user, db }) => {
    // Kept first, because the user's row stores the name that this returns.
    const headPicture = await keepPicture(db, user, fields.file)
    await own(db, user, users).update(eq(users.id, user), { headPicture })
    return headPicture
  }),
]

/** Posts and answers stand under this name, so there must be one. */
async function rename(db: Database, user: number, name: string) {
  if (!name) throw new Refusal(0, '昵称不能为空')
  await own(db, user, users).update(eq(users.id, user), { name })
}

/**
 * Profile and company may both be missing. Empty profile texts are sent as null, just like missing
 * ones, but a missing phone is sent as an empty text.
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
