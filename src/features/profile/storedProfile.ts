import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { $getUid } from '@/shell/user'
import { getUserProfile, type UserProfile } from './operations'

const keyOf = (uid: string) => `my_${uid}`

/** The phone keeps a user's profile as it last came, and pages that need a single field of it look here. */
export const storedProfile = {
  get: (uid: string): UserProfile | undefined => storage.get(keyOf(uid)) || undefined,
  set: (uid: string, profile: UserProfile) => storage.set(keyOf(uid), profile),
  remove: (uid: string) => storage.remove(keyOf(uid)),
}

/** After a purchase or a reward: what the phone keeps becomes true again, or is asked for by whoever needs it next. */
export async function renewProfile() {
  const uid = $getUid()
  if (!uid) return
  const profile = await fetchResult(getUserProfile).catch(() => undefined)
  if (uid !== $getUid()) return
  if (profile) storedProfile.set(uid, profile)
  else storedProfile.remove(uid)
}

/** The name by which the user is known; '' as long as nobody can tell. */
export async function readOwnName(): Promise<string> {
  const uid = $getUid() ?? ''
  if (!storedProfile.get(uid)) await renewProfile()
  const profile = storedProfile.get(uid)
  return profile ? profile.baseinfo.uname || '未设置' : ''
}
