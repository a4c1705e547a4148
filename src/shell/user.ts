import { storage } from '@/runtime/phone/storage'

/** The signed-in user's id, or null when nobody is signed in. */
export const $getUid = (): string | null => storage.get('uid') || null

export const rememberUser = (uid: string) => storage.set('uid', uid)

export const forgetUser = () => storage.remove('uid')
