import { computed, shallowRef } from 'vue'

/** The one notice on the screen: a toast, or the loading indicator, which any toast replaces. */
export interface Notice {
  text: string
  kind: 'text' | 'success' | 'fail' | 'loading'
  /** A mask keeps the user from touching the page meanwhile. */
  mask: boolean
}

const said = shallowRef<Notice>()
const loading = shallowRef<Notice>()

export const notice = computed(() => {
  const shown = said.value ?? loading.value
  return shown && { ...shown, mask: shown.mask || Boolean(loading.value?.mask) }
})

let end: ReturnType<typeof setTimeout> | undefined

export function toast(
  text: string,
  {
    kind = 'text',
    mask = false,
    duration = 1500,
  }: { kind?: 'text' | 'success' | 'fail'; mask?: boolean; duration?: number } = {},
) {
  clearTimeout(end)
  loading.value = undefined
  said.value = { text, kind, mask }
  end = setTimeout(() => (said.value = undefined), duration)
}

/** Shows the loading indicator for as long as the work takes, however the work ends. */
export async function whileLoading<Result>(
  text: string,
  work: () => Promise<Result>,
  { mask = false }: { mask?: boolean } = {},
): Promise<Result> {
  const shown: Notice = { text, kind: 'loading', mask }
  loading.value = shown
  // A success stays readable while the next page loads already; whoever tries again has seen the failure.
  if (said.value?.kind !== 'success') said.value = undefined
  try {
    return await work()
  } finally {
    if (loading.value === shown) loading.value = undefined
  }
}
