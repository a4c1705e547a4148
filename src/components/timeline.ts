import { grouped } from '../shell/grouped'

/** What happened on one day, or in one year or stage. */
export interface TimelineGroup<Entry> {
  title: string
  entries: Entry[]
}

/** Puts what belongs to the same day together. Days and entries keep the order in which they first come. */
export const groupBy = <Entry>(entries: readonly Entry[], titleOf: (entry: Entry) => string): TimelineGroup<Entry>[] =>
  [...grouped(entries, titleOf)].map(([title, entries]) => ({ title, entries }))
