import { createApp, type Component } from 'vue'
import { dropSecondTaps } from './feedback/doubleTap'
import { toast } from './feedback/toast'
import { pressWithKeys } from './keyboard'
import { askAgainForPictures } from './missingPictures'
import { emitPageEvent } from './pages/events'
import { currentPage } from './pages/openPages'
import { showToUser, startPages } from './pages/stack'
import { PhoneFailure } from './phone/failure'
import { RequestFailed } from './phone/http'
import PhoneScreen from './window/PhoneScreen.vue'
import { styleSheetArrived } from './window/styleSheet'

/** What happens to the app as a whole. */
export interface AppHooks {
  launch?: () => void
  show?: () => void
  hide?: () => void
  error?: (error: unknown) => void
}

/** Puts the app on the screen; its components can be placed on any page without an import. */
export async function startApp(screen: Element, hooks: AppHooks, components: Record<string, Component> = {}) {
  const app = createApp(PhoneScreen)
  for (const [name, component] of Object.entries(components)) app.component(name, component)

  const caught = (error: unknown) => {
    if (error instanceof PhoneFailure) return toast(error.message)
    // A page that has nothing to say about a failed request stays as it was.
    if (!(error instanceof RequestFailed)) hooks.error?.(error)
  }
  app.config.errorHandler = caught
  window.addEventListener('unhandledrejection', (event) => {
    event.preventDefault()
    caught(event.reason)
  })
  document.addEventListener('visibilitychange', () => {
    const event = document.hidden ? 'hide' : 'show'
    hooks[event]?.()
    if (document.hidden) return void emitPageEvent(currentPage(), 'hide')
    // Another user may have signed in meanwhile, in another window.
    void showToUser().then(() => emitPageEvent(currentPage(), 'show'))
  })

  dropSecondTaps()
  pressWithKeys()
  askAgainForPictures()

  await styleSheetArrived()
  app.mount(screen)
  hooks.launch?.()
  hooks.show?.()
  await startPages()
  return app
}
