import { onActivated, onDeactivated, reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { onPageShow, onPullDownRefresh, onReachBottom } from '@/runtime/pages/events'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { refusalOf } from '@/shell/ask'
import { isRefreshDue, type RefreshOnShow } from '@/shell/reload'
import { $getUid } from '@/shell/user'

/** Gives one page of a list; nothing is as good as an empty page. */
export type LoadPage<Row> = (page: number) => Promise<Row[] | '' | null | undefined>

export interface PagedListSettings {
  /** The number of the first page: 1, unless the operation counts from 0. */
  firstPage?: number
  /** A page with fewer rows is the last one. Without a size, only an empty page is. */
  pageSize?: number
  /** The first page is all there is. */
  onePage?: boolean
  /** The phone keeps the first page under this key, and shows it until the server has answered. */
  cache?: string
  /** What never arrived is asked for in any case. */
  refreshOnShow?: RefreshOnShow
}

export interface PagedList<Row> {
  rows: Row[]
  state: 'loading' | 'more' | 'ended' | 'failed'
  /** What the server said when it refused. */
  refusal: string
  /** Asks for the next page, or again for the one that never arrived. */
  loadMore: () => Promise<void>
  /** Asks for the first page again; the rows stay until it has arrived. */
  refresh: () => Promise<void>
  /** Starts anew with other rows, such as those of another search text. */
  restart: () => Promise<void>
}

/** A list that loads page by page as the user scrolls. `<PagedList :list>` shows it. */
export function usePagedList<Row>(load: LoadPage<Row>, settings: PagedListSettings = {}): PagedList<Row> {
  const { firstPage = 1, pageSize = 1, onePage = false, cache, refreshOnShow } = settings
  const rows: Row[] = (cache && storage.get(cache)) || []
  const list = reactive({ rows, state: 'more', refusal: '', loadMore, refresh, restart }) as PagedList<Row>
  const user = $getUid()
  let nextPage = firstPage
  let lastRequest = 0
  /** The phone keeps only what the list opened with, not what a search found. */
  let isRestarted = false

  /** Asks for one page, or for several that take their places together. */
  async function request(first: number, last = first) {
    const thisRequest = ++lastRequest
    const isOutdated = () => thisRequest !== lastRequest
    list.state = 'loading'
    try {
      const pages: Row[][] = []
      for (let page = first; page <= last && !isOutdated(); page++) pages.push((await load(page)) || [])
      if (!isOutdated()) take(first, pages)
    } catch (error) {
      if (!isOutdated()) fail(error)
      if (!(error instanceof RequestFailed)) throw error
    }
  }

  function take(first: number, pages: Row[][]) {
    list.rows = first === firstPage ? pages.flat() : [...list.rows, ...pages.flat()]
    list.state = onePage || pages.at(-1)!.length < pageSize ? 'ended' : 'more'
    nextPage = first + pages.length
    // After a sign-out, nothing of the user's may be stored on the phone.
    if (cache && first === firstPage && !isRestarted && user === $getUid()) storage.set(cache, pages[0])
  }

  function fail(error: unknown) {
    list.refusal = refusalOf(error)
    list.state = 'failed'
  }

  async function loadMore() {
    if (list.state === 'more' || list.state === 'failed') await request(nextPage)
  }

  async function renew(last: number) {
    await request(firstPage, last)
    // The old rows still stand there, so nothing else tells the user.
    if (list.state === 'failed' && list.rows.length) toast(list.refusal || '网络连接失败，请稍后重试')
  }

  function refresh() {
    return renew(firstPage)
  }

  function restart() {
    isRestarted = true
    list.rows = []
    nextPage = firstPage
    return request(firstPage)
  }

  // In a tab that isn't open, the list stays as it is until the tab is opened.
  let isOpen = true
  let missedShow = false
  onActivated(() => {
    isOpen = true
    return missedShow ? showAgain() : undefined
  })
  onDeactivated(() => (isOpen = false))
  onReachBottom(() => (isOpen ? loadMore() : undefined))
  onPullDownRefresh(() => (isOpen ? refresh() : undefined))
  onPageShow(() => (isOpen ? showAgain() : void (missedShow = true)))

  function showAgain() {
    missedShow = false
    if (list.state === 'loading') return undefined
    // A user who comes back from a row's own page finds the list where they left it.
    if (isRefreshDue(refreshOnShow)) return renew(Math.max(firstPage, nextPage - 1))
    return list.state === 'failed' ? loadMore() : undefined
  }

  if (refreshOnShow && !isRefreshDue(refreshOnShow) && rows.length) take(firstPage, [rows])
  else void refresh()
  return list
}
