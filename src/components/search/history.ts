import {
  clearSearchHistory,
  listHotSearchWords,
  loadSearchHistory,
  recordSearchTerm,
  type SearchHistoryEntry,
} from '@/features/search/operations'
import { storage } from '@/runtime/phone/storage'
import { ask, fetchResult } from '@/shell/ask'
import { $getUid } from '@/shell/user'

/** The tag of searches for everything. */
export const everywhere = 'tag_searchall'

/** Where the phone keeps a user's searches under a tag, the newest first. */
const historyKey = (tag: string) => `${tag}_${$getUid()}`

const hotWordsKey = () => `myJilanSearch_${$getUid()}`

const stored = (key: string) => (storage.get(key) || []) as SearchHistoryEntry[]

/** What the phone holds; a phone that holds nothing asks the server, and keeps what it says. */
async function storedOr(key: string, load: () => Promise<SearchHistoryEntry[] | undefined>) {
  if (!stored(key).length) {
    const user = $getUid()
    const entries = await load().catch(() => undefined)
    // After a sign-out, nothing of the user's may be stored on the phone.
    if (entries && user === $getUid()) storage.set(key, entries)
  }
  return stored(key)
}

export const readHistory = (tag: string) =>
  storedOr(historyKey(tag), async () => ($getUid() ? fetchResult(loadSearchHistory, { tag }) : undefined))

export const readHotWords = () => storedOr(hotWordsKey(), () => fetchResult(listHotSearchWords, { tag: everywhere }))

/** On the phone and on the server; false when the phone holds none. */
export function forgetHistory(tag: string): boolean {
  const key = historyKey(tag)
  if (!stored(key).length) return false
  // Without an answer the server still has them, and so has the phone.
  void ask(clearSearchHistory, { tag }).then(
    () => storage.remove(key),
    () => undefined,
  )
  return true
}

/** Puts a searched text in front. The server hears only of texts that the phone didn't know yet, and of no guest's. */
export function rememberSearch(tag: string, content: string) {
  if (!content.trim()) return
  const key = historyKey(tag)
  const entries = stored(key)
  const place = entries.findIndex((entry) => entry.content === content)
  storage.set(key, [{ content }, ...entries.filter((_, index) => index !== place)])
  if (place < 0 && $getUid()) void ask(recordSearchTerm, { business_tag: tag, content })
}
