import type { Received } from '../../handler'
import { rowsBefore } from '../../fields'
import { wordsIn } from '../../wordsIn'
import type { articles } from './tables'

type Article = typeof articles.$inferSelect

const pageSize = 10

/** A page of the articles that match a search; without a word, of all. */
export function searchArticles(all: Article[], { pageIndex, title }: Received<{ pageIndex: number; title: string }>) {
  const start = rowsBefore(pageIndex, pageSize, 1)
  return inOrder(all, wordsIn(title.slice(0, 50).toLowerCase())).slice(start, start + pageSize)
}

/** Few searches are a whole title: articles with most of the words come first, and words in titles count most. */
function inOrder(all: Article[], words: string[]) {
  if (!words.length) return all
  const hits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length
  return all
    .filter(({ title, text }) => hits(title + text))
    .sort((one, other) => hits(other.title) - hits(one.title) || hits(other.text) - hits(one.text))
}
