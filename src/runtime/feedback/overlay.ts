import { markRaw, shallowReactive, type Component } from 'vue'
import { currentPage, type OpenPage } from '../pages/openPages'
import { arrived } from '../phone/failure'

/** A view that stands over the pages until the user has answered or closed it. */
interface OpenOverlay {
  id: number
  view: Component
  /** It stands over this page alone. */
  page: OpenPage | undefined
  props: object
  answer: (answer?: unknown) => void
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
  const { default: view } = await arrived(load())
  return new Promise((resolve) => {
    const id = ++lastId
    function answer(given: unknown) {
      const place = overlays.findIndex((overlay) => overlay.id === id)
      if (place >= 0) overlays.splice(place, 1)
      resolve(given as AnswerOf<View> | undefined)
    }
    overlays.push({ id, view: markRaw(view), page: currentPage(), props, answer })
  })
}
