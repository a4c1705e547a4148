import { ref, watch, type Ref } from 'vue'
import { usePage } from './events'
import type { OpenPage } from './openPages'

/** Under what the browser holds something for a page until that is left, also over a reload. */
export const keptUnder = (name: string, page: OpenPage | undefined) => `${name} on page ${page?.id}`

/** A page that was left begins anew when its user comes back to it, as by the browser's "forward". */
export function forgetKept(page: OpenPage) {
  const ending = keptUnder('', page)
  for (const key of Object.keys(sessionStorage)) if (key.endsWith(ending)) sessionStorage.removeItem(key)
}

/**
 * A ref that is still as it was after a reload, until its page is left: for what a farmer has typed, or made with it.
 * Phones close an app that is out of sight without asking.
 */
export function useKept<Value>(name: string): Ref<Value | undefined>
export function useKept<Value>(name: string, initial: Value): Ref<Value>
export function useKept(name: string, initial?: unknown): Ref<unknown> {
  const page = usePage()
  const key = keptUnder(name, page)
  const kept = JSON.parse(sessionStorage.getItem(key) ?? 'null') as { user: string | null; value?: unknown } | null
  // What was kept is nothing for the next user. `initial` may be a constant of its module, which a form must not change.
  const value = ref(kept?.user === page.user ? kept.value : copyOf(initial))
  watch(value, (value) => sessionStorage.setItem(key, JSON.stringify({ user: page.user, value })), { deep: true })
  return value
}

const copyOf = (value: unknown): unknown => (value === undefined ? value : JSON.parse(JSON.stringify(value)))

/** The same for a record from the servers that a form changes: without unsaved changes, a reload shows the servers' latest. */
export function useKeptEdits<Value extends object>(name: string): Ref<Value | undefined> {
  const edited = useKept<Value>(name)
  const value = ref(edited.value) as Ref<Value | undefined>
  let loaded = ''
  watch(
    value,
    (now, before) => {
      if (now !== before) loaded = asTyped(now)
      else if (asTyped(now) !== loaded) edited.value = now
    },
    { deep: true },
  )
  return value
}

/** A field makes a text of the number that it shows, before the user types. */
const asTyped = (value: unknown) =>
  JSON.stringify(value, (_, part: unknown) => (typeof part === 'number' ? String(part) : part))
