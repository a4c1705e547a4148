import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { $getUid } from '@/shell/user'
import { getUserProfile, type UserProfile } from './operations'

/** Under this key the phone keeps a user's profile as it last came. */
export const profileKey = (uid: string) => `my_${uid}`

/** For pages that need of it what hardly ever changes, such as the name: asks only where the phone keeps none. */
export async function readProfile(): Promise<UserProfile | undefined> {
  const uid = $getUid()
  if (!uid) return undefined
  const known: UserProfile | '' = storage.get(profileKey(uid))
  if (known) return known
  const profile = await fetchResult(getUserProfile).catch(() => undefined)
  if (!profile || uid !== $getUid()) return undefined
  storage.set(profileKey(uid), profile)
  return profile
}

/** Whatever the user has just changed, the phone's copy says too. */
export function noteInProfile(uid: string, change: Partial<UserProfile['baseinfo']>) {
  const known: UserProfile | '' = storage.get(profileKey(uid))
  if (known) storage.set(profileKey(uid), { ...known, baseinfo: { ...known.baseinfo, ...change } })
}

/** The name by which the user is known; '' until it has been loaded. */
export async function readOwnName(): Promise<string> {
  const profile = await readProfile()
  return profile ? profile.baseinfo.uname || '未设置' : ''
}
