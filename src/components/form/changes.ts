import { useKept } from '@/runtime/pages/kept'

/**
 * For a form that edits a stored thing. It sends only what its user has changed, so that it takes back nothing that was
 * changed meanwhile on another phone; what isn't sent stays as it is. A new thing is sent whole.
 *
 *     const changes = useChanges('plot', plot && fieldsOf(plot))
 *     fetchResult(savePlot, { id, ...changes.in(fieldsOf(form)) }, idempotencyKey)
 */
export function useChanges<Fields extends object>(
  /** Tells it from what else its page keeps. */
  name: string,
  stored?: Fields,
) {
  const known = useKept<Partial<Fields>>(`stored ${name}`, { ...stored })
  const sent = useKept<string[]>(`sent ${name}`, [])

  return {
    /** The form shows this now, as the servers have it. */
    begin(stored: Fields) {
      known.value = { ...stored }
      sent.value = []
    },

    /** What was sent before goes along again, also where it is as it was at first: only the reply may have been lost. */
    in(fields: Fields): Partial<Fields> {
      const isAsStored = (name: string) =>
        String(fields[name as keyof Fields]) === String(known.value[name as keyof Fields])
      sent.value = Object.keys(fields).filter((name) => sent.value.includes(name) || !isAsStored(name))
      return Object.fromEntries(Object.entries(fields).filter(([name]) => sent.value.includes(name))) as Partial<Fields>
    },
  }
}
