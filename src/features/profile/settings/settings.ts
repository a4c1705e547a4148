import { toast } from '@/runtime/feedback/toast'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { editProfile, type ProfileSettings, type SettingsChange } from '../operations'
import { noteInProfile } from '../storedProfile'

/** What the page shows. The rest, such as a bank number, has no business on the phone. */
export type ShownSettings = Pick<ProfileSettings, 'userName' | 'title' | 'phone' | 'farmAddress' | 'logo'>

/** Under this key the phone keeps them, so that the page opens with them. */
export const settingsKey = (uid: string) => `myconfig_${uid}`

export async function readSettings(uid: string): Promise<ShownSettings | undefined> {
  const found = await fetchResult(editProfile, { uid, info: true })
  if (!found || 'mes' in found) return undefined
  const { userName, title, phone, farmAddress, logo } = found
  return { userName, title, phone, farmAddress, logo }
}

export async function saveSetting(
  uid: string,
  change: SettingsChange,
  message: string,
  shown: Partial<ShownSettings> = change,
): Promise<void> {
  await fetchResult(editProfile, { id: uid, ...change })
  keepSettings(uid, shown)
  toast(message)
}

/** What is saved stands there when the page opens again, even without a network, and wherever the user is named. */
export function keepSettings(uid: string, change: Partial<ShownSettings>) {
  const known: ShownSettings | '' = storage.get(settingsKey(uid))
  if (known) storage.set(settingsKey(uid), { ...known, ...change })
  if (change.userName !== undefined) noteInProfile(uid, { uname: change.userName })
  if (change.logo) noteInProfile(uid, { headimg: change.logo })
}
