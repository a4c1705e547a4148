import { storage } from '@/runtime/phone/storage'

/** The signed-in user's id, or null when nobody is signed in. */
export const $getUid = (): string | null => storage.get('uid') || null

export function rememberUser(uid: string) {
  if (uid !== $getUid()) forgetUser()
  storage.set('uid', uid)
}

export function forgetUser() {
  storage.remove('uid')
  storage.remove('qiyeIds')
}

/** The ids of the enterprises that the user runs; the first is the one that pages show. */
export const rememberEnterprises = (ids: number[]) => storage.set('qiyeIds', ids)
