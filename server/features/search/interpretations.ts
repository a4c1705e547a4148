import { and, desc, or, sql, type SQL } from 'drizzle-orm'
import { namesOf } from '../../../src/features/standards/cropNames'
import { contains, holds, type SearchQuery, type TextMatch } from '../../search'
import { otherNamesOf } from '../knowledge/ailments'

/** How a text holds a word, with the help of an index or without. */
type Holds = typeof holds

/**
 * What a text must hold. People say more than any text holds: where nothing has it all, a loose match takes whatever is
 * about the crop, or has some of the words.
 */
export function textMatch(query: SearchQuery, catalogue: string[], isLoose: boolean, has: Holds = holds): TextMatch {
  const { crops, unknownCrops, ailments, medicines, markets, words } = query
  const said = [
    ...ailments.map((name) => otherNamesOf(name, crops)),
    ...[...medicines, ...markets, ...words].map((word) => [word]),
  ]
  const whereAboutCrop = (text: SQL) => or(...crops.map((crop) => whereNamed(crop, catalogue, text, has)))
  /** An article may mention a crop beside the one that its title and its doses are for. */
  const whereTitled = (title: SQL) => or(...unknownCrops.map((name) => has(name)(title)))
  const hits = (text: SQL) => said.map((names) => or(...names.map((name) => has(name)(text)))!)
  return {
    matches: (text, subject = text) =>
      and(
        subject === text ? undefined : whereTitled(subject),
        isLoose ? (whereAboutCrop(subject) ?? or(...hits(text))) : and(whereAboutCrop(subject), ...hits(text)),
      ) ?? sql`true`,
    order(text, ...otherwise) {
      const held = said.map((names) => sql`nullif(${or(...names.map((name) => contains(name)(text)))}, false)`)
      return held.length ? [desc(sql`num_nonnulls(${sql.join(held, sql`, `)})`), ...otherwise] : otherwise
    },
  }
}

/** Whether a text names a crop, by whatever name. One that is part of another's doesn't count: 樱桃 is no 桃. */
function whereNamed(crop: string, catalogue: string[], text: SQL, has: Holds) {
  const names = namesOf(crop)
  const others = catalogue.flatMap(namesOf).filter((other) => !names.includes(other))
  return or(
    ...names.map((name) => {
      const longer = others.filter((other) => other.includes(name))
      const without = sql`regexp_replace(${text}, ${longer.join('|')}, '', 'g')`
      return and(has(name)(text), longer.length ? contains(name)(without) : undefined)
    }),
  )
}
