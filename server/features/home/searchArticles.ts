import { wordsIn } from '../../words'

/** Nobody types a title as it stands there: what has most of the typed words comes first, and those in titles count most. */
export function searchArticles<Article extends { title: string; text: string }>(
  all: Article[],
  typed: string,
): Article[] {
  const words = wordsIn(typed.slice(0, 50).toLowerCase())
  if (!words.length) return all
  const hits = (text: string) => words.filter((word) => text.toLowerCase().includes(word)).length
  return all
    .filter(({ title, text }) => hits(title + text))
    .sort((one, other) => hits(other.title) - hits(one.title) || hits(other.text) - hits(one.text))
}
