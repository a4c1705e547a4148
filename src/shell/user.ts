import { storage } from '@/runtime/phone/storage'

/** The signed-in user's id, or null for a guest. */
export const $getUid = (): string | null => storage.get('uid') || null

let logins = 0
/** Tells one login from the next, also of the same user. */
export const latestLogin = () => logins

export function rememberUser(uid: string) {
  logins++
  if (uid !== $getUid()) forgetUser()
  storage.set('uid', uid)
}

/** What the phone keeps of a user's data stands under keys that end with "_" and their id, or under these. */
const personal = ['uid', 'qiyeIds', 'addressHistory', 'did']
/** The counters of a crop that the user grows. */
const cropCounters = /^baseInfo\d/
const personalOf = (user: string | null) => new RegExp(`^${user}_(myProduct|beansNum|.*_oldtime)$|_${user}$`)

export function forgetUser() {
  const theirs = personalOf($getUid())
  for (const key of storage.keys()) {
    if (personal.includes(key) || cropCounters.test(key) || theirs.test(key)) storage.remove(key)
  }
}

/** The ids of the enterprises that the user runs; the first is the one that pages show. */
export const rememberEnterprises = (ids: number[]) => storage.set('qiyeIds', ids)
