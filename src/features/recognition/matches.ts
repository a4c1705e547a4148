import { healthy, undernourished, type KnownDisease } from './operations'

interface Candidate {
  name: string
  /** In percent, as sent. */
  jingdu: string
}

/** What the photo may show: a disease with what the library knows of it, or a plant without one. */
export interface Match extends Candidate {
  disease?: KnownDisease
}

/** Reads what the recognition says, such as "早疫病:92.5%#灰霉病:3.1%#". Each disease comes once, with its best score. */
export function readCandidates(msg: string): Candidate[] {
  // Some recognisers add their own marks to the names. The last character only closes the list.
  const entries = msg.slice(0, -1).replace(/[gy%\s]/g, '')
  const candidates = entries.split('#').flatMap((entry) => {
    const [name = '', jingdu = ''] = entry.split(':')
    return name ? [{ name, jingdu }] : []
  })
  const bestOf = (disease: string) =>
    candidates
      .filter(({ name }) => name === disease)
      .reduce((best, other) => (Number(other.jingdu) > Number(best.jingdu) ? other : best))
  return candidates.filter((candidate) => candidate === bestOf(candidate.name))
}

/** Those of which the app can say more, in the order in which they came. */
export const matchesIn = (library: KnownDisease[], candidates: Candidate[]): Match[] =>
  candidates.flatMap((candidate) => {
    if ([healthy, undernourished].includes(candidate.name)) return [candidate]
    const disease = library.find(({ name }) => name.trim() === candidate.name)
    return disease ? [{ ...candidate, disease }] : []
  })
