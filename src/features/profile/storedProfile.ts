import { storage } from '@/runtime/phone/storage'
import type { UserProfile } from './operations'

const keyOf = (uid: string) => `my_${uid}`

/** The phone keeps a user's profile as it last came, and pages that need a single field of it look here. */
export const storedProfile = {
  get: (uid: string): UserProfile | undefined => storage.get(keyOf(uid)) || undefined,
  set: (uid: string, profile: UserProfile) => storage.set(keyOf(uid), profile),
  remove: (uid: string) => storage.remove(keyOf(uid)),
}
