/** What happened on one day, or in one year or stage. */
export interface TimelineGroup<Entry> {
  title: string
  entries: Entry[]
}

/** Puts what belongs to the same day together. Days and entries keep the order in which they first come. */
export function groupBy<Entry>(entries: readonly Entry[], titleOf: (entry: Entry) => string): TimelineGroup<Entry>[] {
  const groups = new Map<string, Entry[]>()
  for (const entry of entries) {
    const title = titleOf(entry)
    groups.set(title, [...(groups.get(title) ?? []), entry])
  }
  return [...groups].map(([title, entries]) => ({ title, entries }))
}
