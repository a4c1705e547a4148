import { builtinEnvironments, type Environment } from 'vitest/runtime'

/** A browser's window around Node's own requests, which carry cookies and files as a real browser's do. */
const environment: Environment = {
  name: 'phone',
  viteEnvironment: 'client',
  async setup(global, options) {
    const { Request, Response, Headers, FormData, Blob, File, AbortController, AbortSignal } = global
    const browser = await builtinEnvironments['happy-dom'].setup(global, options)
    // Phones play live streams by themselves, and nothing is sent for them here.
    global.HTMLMediaElement.prototype.canPlayType = () => 'maybe'
    // Nothing is laid out, so nothing stands anywhere.
    global.document.elementsFromPoint = () => []
    Object.assign(global, { Request, Response, Headers, FormData, Blob, File, AbortController, AbortSignal })
    return browser
  },
}

export default environment
