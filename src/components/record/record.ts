import { reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { onPageShow, onPullDownRefresh } from '@/runtime/pages/events'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { refusalOf } from '@/shell/ask'
import { isRefreshDue, type RefreshOnShow } from '@/shell/reload'
import { $getUid } from '@/shell/user'

export interface LoadedRecord<Data> {
  /** What arrived last; a page may change it, such as a name that it has just saved. */
  data: Data | undefined
  state: 'loading' | 'ready' | 'failed'
  /** What the server said when it refused. */
  refusal: string
  /** Asks again; what stands there stays until the answer has arrived. */
  refresh: () => Promise<void>
}

export interface RecordSettings {
  /** What failed is asked for in any case. */
  refreshOnShow?: RefreshOnShow
  /** The phone keeps what arrived under this key, and shows it until the server has answered. */
  cache?: string
}

/** What a page shows of one thing, such as a camera or an order. `<RecordView :record>` shows it. */
export function useRecord<Data>(
  load: () => Promise<Data | undefined>,
  { refreshOnShow, cache }: RecordSettings = {},
): LoadedRecord<Data> {
  const data = (cache && storage.get(cache)) || undefined
  const record = reactive({ data, state: 'loading', refusal: '', refresh }) as LoadedRecord<Data>
  const user = $getUid()
  let lastRequest = 0

  async function request(saysAgain: boolean) {
    const hadFailed = record.state === 'failed'
    record.state = 'loading'
    const thisRequest = ++lastRequest
    const isOutdated = () => thisRequest !== lastRequest
    try {
      const data = await load()
      if (isOutdated()) return
      Object.assign(record, { data, state: 'ready' })
      // After a sign-out, nothing of the user's may be stored on the phone.
      if (cache && user === $getUid()) storage.set(cache, data ?? '')
    } catch (error) {
      if (!isOutdated()) fail(error, saysAgain || !hadFailed)
      if (!(error instanceof RequestFailed)) throw error
    }
  }

  function fail(error: unknown, saysIt: boolean) {
    Object.assign(record, { state: 'failed', refusal: refusalOf(error) })
    // The old data still stands there, so nothing else tells the user; a page that asks by itself says it once.
    if (record.data && saysIt) toast(record.refusal || '网络连接失败，请稍后重试')
  }

  let firstLoad: Promise<void> | undefined = request(false).finally(() => (firstLoad = undefined))

  /** Before the first answer the user can't have changed anything, so a second request would bring nothing new. */
  function refresh() {
    return firstLoad ?? request(false)
  }

  onPullDownRefresh(() => firstLoad ?? request(true))
  onPageShow(() => (record.state === 'failed' || isRefreshDue(refreshOnShow) ? refresh() : undefined))
  return record
}
