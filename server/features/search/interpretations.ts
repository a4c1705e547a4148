import { and, desc, or, sql, type SQL } from 'drizzle-orm'
import { namesOf } from '../../../src/features/standards/cropNames'
import { contains, holds, type Search } from '../../search'
import type { SearchQuery } from './query'

/** What a text must hold to be found. */
export type Interpretation = Pick<Search, 'matches' | 'order'>

/**
 * What to look for, one after the other until something is found. People say more than any text holds: where nothing has
 * it all, whatever is about the crop will do, or has some of the words.
 */
export function interpretationsOf({ crops, words }: SearchQuery, catalogue: string[]): Interpretation[] {
  const whereAboutCrop = (text: SQL) => or(...crops.map((crop) => whereNamed(crop, catalogue, text)))
  const hits = (text: SQL) => words.map((word) => holds(word)(text))
  const order: Interpretation['order'] = (text, ...otherwise) => {
    const said = words.map((word) => sql`nullif(${contains(word)(text)}, false)`)
    return said.length ? [desc(sql`num_nonnulls(${sql.join(said, sql`, `)})`), ...otherwise] : otherwise
  }

  const all: Interpretation = {
    order,
    matches: (text, subject = text) => and(whereAboutCrop(subject), ...hits(text)) ?? sql`true`,
  }
  const some: Interpretation = {
    order,
    matches: (text, subject = text) => (whereAboutCrop(subject) ?? or(...hits(text)))!,
  }
  return words.length ? [all, some] : [all]
}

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
