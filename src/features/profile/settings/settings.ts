import { toast } from '@/runtime/feedback/toast'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { editProfile, type ProfileSettings, type SettingsChange } from '../operations'
import { noteInProfile } from '../storedProfile'

/** Under this key the phone keeps them, so that the page opens with them. */
export const settingsKey = (uid: string) => `myconfig_${uid}`

export async function readSettings(uid: string): Promise<ProfileSettings | undefined> {
  const found = await fetchResult(editProfile, { uid, info: true })
  return found && 'userName' in found ? found : undefined
}

export async function saveSetting(
  uid: string,
  change: SettingsChange,
  message: string,
  shown: Partial<ProfileSettings> = change,
): Promise<void> {
  await fetchResult(editProfile, { id: uid, ...change })
  keepSettings(uid, shown)
  toast(message)
}

/** What is saved stands there when the page opens again, even without a network, and wherever the user is named. */
export function keepSettings(uid: string, change: Partial<ProfileSettings>) {
  const known: ProfileSettings | '' = storage.get(settingsKey(uid))
  if (known) storage.set(settingsKey(uid), { ...known, ...change })
  if (change.userName !== undefined) noteInProfile(uid, { uname: change.userName })
  if (change.logo) noteInProfile(uid, { headimg: change.logo })
}
