import type { Plugin } from 'vite'

/** Has Chromium compile the app beside the main thread, while its script still arrives. It reads this only at the top. */
export const compileHint: Plugin = {
  name: 'compile-hint',
  apply: 'build',
  generateBundle: {
    order: 'post',
    handler(_, bundle) {
      const scripts = Object.values(bundle).filter((file) => file.type === 'chunk')
      const app = scripts.find(({ isEntry }) => isEntry)
      if (!app) throw new Error('No script starts the app')
      app.code = `//# allFunctionsCalledOnLoad\n${app.code}`
    },
  },
}
