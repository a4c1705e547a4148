import { $collection_img } from '@/shell/settings'
import type { KnowledgeDetail } from './detail'

/** One kind of knowledge, such as a crop's pests: what its list is, and what the page of an entry says. */
export interface Kind {
  /** Stands behind the crop's name over the list. */
  title: string
  /** Stands there when nothing is known. */
  empty: string
  list: (crop: string) => Promise<KnowledgeRow[] | undefined>
  /** What an entry's texts are called; what has none opens no page of an entry. */
  tabs?: string[]
  /** Stands over what helps. */
  heading?: string
  medicines?: (entry: KnowledgeDetail, crop: string) => Promise<Medicine[] | undefined>
  plans?: (entry: KnowledgeDetail, crop: string) => Promise<Plan[] | undefined>
}

/** What a list says of an entry. */
export interface EntrySummary {
  name: string
  note?: string
  /** Its whole address. */
  picture?: string
  /** A figure at the end of the row. */
  value?: string
}

export interface KnowledgeRow extends EntrySummary {
  /** What a tap shows: an entry, or a way of growing the crop. */
  entry?: KnowledgeDetail
  standard?: number
}

export interface Medicine {
  /** As its label writes it, with its toxicity. */
  name: string
  dosage: string
}

/** What there is to do, by the way in which it is applied. */
export interface Plan {
  mode: string
  details: string[]
}

export const entryRow = (entry: KnowledgeDetail, note?: string): KnowledgeRow => ({
  name: entry.bname ?? '',
  note,
  picture: entry.photopath?.length ? $collection_img + entry.photopath[0] : undefined,
  entry,
})
