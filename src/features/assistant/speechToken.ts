import { storage } from '@/runtime/phone/storage'
import { fetchBare } from '@/shell/ask'
import { fetchSpeechToken } from './operations'

const key = 'baidutoken'

/** '' as long as no speech service is known. */
export const $token = (): string => storage.get(key)

/** Asks for one where the phone has none. When no answer comes, that stays as it is. */
export async function learnToken() {
  if ($token()) return
  const reply = await fetchBare(fetchSpeechToken, { grant_type: 'client_credentials' }).catch(() => undefined)
  if (reply) storage.set(key, reply.access_token)
}
