import { build, type Plugin, type Rolldown } from 'vite'

/** Puts the script that says `inline` into the page itself, with all that it imports: it runs before the app arrives. */
export const inlineScript: Plugin = {
  name: 'inline-script',
  transformIndexHtml: {
    order: 'pre',
    async handler(html) {
      const [tag, input] = html.match(/<script(?=[^>]* inline)[^>]* src="\/(.*?)"[^>]*><\/script>/) ?? []
      // Pages that only tests build have none.
      if (!tag) return html
      const built = await build({
        configFile: false,
        publicDir: false,
        logLevel: 'warn',
        resolve: { tsconfigPaths: true },
        build: { write: false, target: 'es2020', rolldownOptions: { input, output: { format: 'iife' } } },
      })
      const [{ code }] = (built as Rolldown.RolldownOutput).output
      return html.replace(tag, () => `<script>${code}</script>`)
    },
  },
}
