import { listUserEnterprises } from '@/features/login/operations'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { $getUid, rememberEnterprises } from '@/shell/user'

/** Asks which enterprises the user runs, and keeps their ids. */
export async function learnEnterprises(): Promise<number[]> {
  const user = $getUid()
  const found = await fetchResult(listUserEnterprises)
  const ids = (found?.qiye ?? []).map(({ conpanyid }) => conpanyid)
  // A late reply must not store this farm for the phone's next user.
  if (user === $getUid()) rememberEnterprises(ids)
  return ids
}

/** The enterprise that pages show, as far as the phone knows it. */
export const knownEnterprise = (): number | undefined => (storage.get('qiyeIds') || [])[0]

/** The same from the servers, where the phone doesn't; nothing for a user without one. */
export const currentEnterprise = async () => knownEnterprise() ?? (await learnEnterprises())[0]
