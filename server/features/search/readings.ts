import { and, desc, or, sql, type SQL } from 'drizzle-orm'
import { namesOf } from '../../../src/features/standards/cropNames'
import { holds, type Search } from '../../search'
import type { Question } from './question'

/** What a text must hold to be found. */
export type Reading = Pick<Search, 'matches' | 'order'>

/**
 * What to look for, one after the other until something is found: all that a question says, then some of its words, and
 * then only its crop. People say more than any text holds.
 */
export function readingsOf({ crops, words }: Question, catalogue: string[]): Reading[] {
  const whereAboutCrop = (text: SQL) => or(...crops.map((crop) => whereNamed(crop, catalogue, text)))
  const hits = (text: SQL) => words.map((word) => holds(word)(text))
  const asSaid: Reading['order'] = (_text, ...otherwise) => otherwise

  const all: Reading = {
    matches: (text, subject = text) => and(whereAboutCrop(subject), ...hits(text)) ?? sql`true`,
    order: asSaid,
  }
  const some: Reading = {
    matches: (text, subject = text) => and(whereAboutCrop(subject), or(...hits(text)))!,
    order: (text, ...otherwise) => [
      desc(sql`num_nonnulls(${sql.join(hits(text).map(orNull), sql`, `)})`),
      ...otherwise,
    ],
  }
  const crop: Reading = { matches: (text, subject = text) => whereAboutCrop(subject)!, order: asSaid }

  return [all, ...(words.length > 1 ? [some] : []), ...(words.length && crops.length ? [crop] : [])]
}

const orNull = (condition: SQL) => sql`nullif(${condition}, false)`

/** Whether a text names a crop, by whatever name. One that is part of another's doesn't count: 樱桃 is no 桃. */
function whereNamed(crop: string, catalogue: string[], text: SQL) {
  const names = namesOf(crop)
  const others = catalogue.flatMap(namesOf).filter((other) => !names.includes(other))
  return or(
    ...names.map((name) => {
      const longer = others.filter((other) => other.includes(name))
      const without = sql`regexp_replace(${text}, ${longer.join('|')}, '', 'g')`
      return and(holds(name)(text), longer.length ? holds(name)(without) : undefined)
    }),
  )
}
