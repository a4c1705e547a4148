import { shallowRef } from 'vue'

/** The one notice on the screen: a toast, or the loading indicator, which any toast replaces. */
export interface Notice {
  text: string
  kind: 'text' | 'success' | 'fail' | 'loading'
  /** A mask keeps the user from touching the page meanwhile. */
  mask: boolean
}

export const notice = shallowRef<Notice>()
let end: ReturnType<typeof setTimeout> | undefined

function show(next: Notice): Notice {
  clearTimeout(end)
  notice.value = next
  return next
}

function close(shown: Notice) {
  if (notice.value === shown) notice.value = undefined
}

export function toast(
  text: string,
  {
    kind = 'text',
    mask = false,
    duration = 1500,
  }: { kind?: 'text' | 'success' | 'fail'; mask?: boolean; duration?: number } = {},
) {
  const shown = show({ text, kind, mask })
  end = setTimeout(() => close(shown), duration)
}

/** Shows the loading indicator for as long as the work takes, however the work ends. */
export async function whileLoading<Result>(
  text: string,
  work: () => Promise<Result>,
  { mask = false }: { mask?: boolean } = {},
): Promise<Result> {
  const shown = show({ text, kind: 'loading', mask })
  try {
    return await work()
  } finally {
    close(shown)
  }
}
