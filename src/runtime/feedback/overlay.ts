import { markRaw, shallowReactive, type Component } from 'vue'
import { PhoneFailure } from '../phone/failure'

/** A view that stands over the pages until the user has answered or closed it. */
interface OpenOverlay {
  id: number
  view: Component
  props: object
  answer: (answer?: unknown) => void
  closed: () => void
}

type PropsOf<View> = View extends new (...details: never[]) => { $props: infer Props } ? Props : never
type AnswerOf<View> = PropsOf<View> extends { onAnswer?: (answer: infer Answer) => unknown } ? Answer : never

export const overlays = shallowReactive<OpenOverlay[]>([])
let lastId = 0

/** Loads a view, shows it over the pages and gives what it emits as `answer`; nothing when the user closed it. */
export async function openOverlay<View extends Component>(
  load: () => Promise<{ default: View }>,
  props: Omit<PropsOf<View>, 'onAnswer'>,
): Promise<AnswerOf<View> | undefined> {
  const view = await load().catch(() => undefined)
  if (!view) throw new PhoneFailure('网络连接失败，请稍后重试')
  return new Promise((resolve) => {
    let given: AnswerOf<View> | undefined
    let isAnswered = false
    function answer(answer: unknown) {
      if (isAnswered) return
      isAnswered = true
      given = answer as AnswerOf<View>
      history.back()
    }
    overlays.push({ id: ++lastId, view: markRaw(view.default), props, answer, closed: () => resolve(given) })
    history.pushState(history.state, '')
  })
}

/** Every overlay has a browser's entry of its own, so the phone's back gesture closes it and not the page below. */
function closeTop(event: PopStateEvent) {
  const top = overlays.pop()
  if (!top) return
  event.stopImmediatePropagation()
  top.closed()
}
window.addEventListener('popstate', closeTop, { capture: true })
