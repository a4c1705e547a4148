import { recordSearchTerm, type SearchHistoryEntry } from '@/features/search/operations'
import { storage } from '@/runtime/phone/storage'
import { ask } from '@/shell/ask'
import { $getUid } from '@/shell/user'

/** Where the phone keeps a user's searches under a tag, the newest first. */
const historyKey = (tag: string) => `${tag}_${$getUid()}`

/** Puts a searched text in front. The server hears only of texts that the phone didn't know yet. */
export function rememberSearch(tag: string, content: string) {
  if (!content.trim()) return
  const key = historyKey(tag)
  const entries = (storage.get(key) || []) as SearchHistoryEntry[]
  const place = entries.findIndex((entry) => entry.content === content)
  storage.set(key, [{ content }, ...entries.filter((_, index) => index !== place)])
  if (place < 0) void ask(recordSearchTerm, { business_tag: tag, content })
}
