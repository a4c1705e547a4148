import type { Plugin } from 'vite'

/** The launch screen brings its own style, so on a thin network it needn't wait for the app's. */
export const launchScreenFirst: Plugin = {
  name: 'launch-screen-first',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html) {
      const sheets = html.match(/<link rel="stylesheet".*>/g) ?? []
      return html.replace(/ *<link rel="stylesheet".*\n/g, '').replace('</body>', `  ${sheets.join('')}\n  </body>`)
    },
  },
}
