import type { PopupInstance } from 'vant'
import { nextTick, onScopeDispose, unref, useTemplateRef, watch } from 'vue'

const stops = 'a[href], button, input, select, textarea, [tabindex]'

/** In the order in which the Tab key reaches them. */
const reachable = (panel: HTMLElement) =>
  [...panel.querySelectorAll<HTMLElement>(stops)].filter(
    (stop) => stop.tabIndex >= 0 && !stop.matches(':disabled') && stop.getClientRects().length,
  )

/** The Tab key goes round within the panel, in place of what lies behind it. */
function goRound(event: KeyboardEvent) {
  if (event.key !== 'Tab' || event.defaultPrevented) return
  const panel = event.currentTarget as HTMLElement
  const inside = reachable(panel)
  const first = inside[0] ?? panel
  const last = inside[inside.length - 1] ?? panel
  const [end, start] = event.shiftKey ? [first, last] : [last, first]
  const { activeElement } = document
  if (activeElement !== end && !(event.shiftKey && activeElement === panel)) return
  event.preventDefault()
  start.focus()
}

/** In the component's template: `<van-popup ref="popup">` */
function panelOfPopup() {
  const popup = useTemplateRef<PopupInstance>('popup')
  return () => unref(popup.value?.popupRef)
}

/** For use in a component's setup: a panel over the page takes the focus, keeps it, and gives it back when it closes. */
export function holdFocus(isShown: () => boolean, findPanel: () => HTMLElement | null | undefined = panelOfPopup()) {
  let panel: HTMLElement | null | undefined
  let opener: Element | null = null

  async function follow(shown: boolean) {
    if (!shown) return giveBack()
    opener = document.activeElement
    await nextTick()
    panel = isShown() ? findPanel() : undefined
    panel?.addEventListener('keydown', goRound)
    // A field in the panel may have taken it already.
    if (!panel?.contains(document.activeElement)) panel?.focus({ preventScroll: true })
  }

  function giveBack() {
    panel?.removeEventListener('keydown', goRound)
    const hasFocus = panel?.contains(document.activeElement) || document.activeElement === document.body
    if (panel && hasFocus && opener instanceof HTMLElement) opener.focus({ preventScroll: true })
    panel = undefined
  }

  watch(isShown, follow, { immediate: true })
  onScopeDispose(giveBack)
}
