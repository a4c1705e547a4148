import { computed, shallowReactive, shallowRef } from 'vue'
import { currentPage, type OpenPage } from '../pages/openPages'

/** The one notice on the screen: a toast, or the loading indicator, which any toast replaces. */
export interface Notice {
  text: string
  kind: 'text' | 'success' | 'fail' | 'loading'
  /** A mask keeps the user from touching the page meanwhile, but for its way back. */
  mask: boolean
}

interface Waiting extends Notice {
  /** Only the page that showed it has something to wait for. */
  page: OpenPage | undefined
}

const said = shallowRef<Notice>()
const waiting = shallowReactive<Waiting[]>([])

export const notice = computed(() => {
  const loading = waiting.findLast(({ page }) => !page || page === currentPage())
  const shown = said.value ?? loading
  return shown && { ...shown, mask: shown.mask || Boolean(loading?.mask) }
})

let end: ReturnType<typeof setTimeout> | undefined

/** In ms: a glance, and a moment for each character. */
const readingTime = (text: string) => Math.max(1500, 900 + 130 * text.length)

export function toast(
  text: string,
  {
    kind = 'text',
    mask = false,
    duration = readingTime(text),
  }: { kind?: 'text' | 'success' | 'fail'; mask?: boolean; duration?: number } = {},
) {
  clearTimeout(end)
  waiting.length = 0
  said.value = { text, kind, mask }
  end = setTimeout(() => (said.value = undefined), duration)
}

/** Shows the loading indicator on the present page, for as long as the work takes, however the work ends. */
export async function whileLoading<Result>(
  text: string,
  work: () => Promise<Result>,
  { mask = false }: { mask?: boolean } = {},
): Promise<Result> {
  const shown: Waiting = { text, kind: 'loading', mask, page: currentPage() }
  waiting.push(shown)
  // A success stays readable while the next page loads already; a user who tries again has seen the failure.
  if (said.value?.kind !== 'success') said.value = undefined
  try {
    return await work()
  } finally {
    const place = waiting.indexOf(shown)
    if (place >= 0) waiting.splice(place, 1)
  }
}
