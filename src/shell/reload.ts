import { storage } from '@/runtime/phone/storage'
import { $getUid } from './user'

/**
 * Whether a page may ask the server again: not when its last allowed reload is younger than the given seconds.
 * The stamp is written when a reload is allowed, so a failed one blocks the next for as long.
 */
export function $isNeedReload(seconds: number, pageKey: string, flag = ''): boolean {
  const key = [$getUid() ?? '', pageKey, ...(flag ? [flag] : []), 'oldtime'].join('_')
  const last = storage.get(key)
  if (last && Date.now() - last < seconds * 1000) {
    console.log(`不到${seconds}秒`)
    return false
  }
  storage.set(key, Date.now())
  return true
}

/** When a page that shows again asks anew: always, or only as often as the reload throttle allows. */
export type RefreshOnShow = true | Parameters<typeof $isNeedReload>

export const isRefreshDue = (refresh?: RefreshOnShow) =>
  Array.isArray(refresh) ? $isNeedReload(...refresh) : Boolean(refresh)
