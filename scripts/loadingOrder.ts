import type { Plugin } from 'vite'

/**
 * What a thin network carries first: the launch screen, which waits for no style sheet; then the app; and a second
 * later, when the first page has what it shows, what most pages beyond it have in common.
 */
export const loadingOrder: Plugin = {
  name: 'loading-order',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const scripts = Object.values(bundle).filter((file) => file.type === 'chunk')
      const common = scripts.find(({ name }) => name === 'common')
      // Only the few pages of a test have nothing in common.
      if (!common && scripts.length > 10) throw new Error('No script is called "common", as vite.config.ts wants it')
      const later = common ? [common.fileName, ...(common.viteMetadata?.importedCss ?? [])] : []
      // A browser shows nothing before it has the style sheets that stand in the page, unlike those that a script adds.
      const inPage = /<link rel="stylesheet".* href="(.*)">/
      if (html.includes('.css') && !inPage.test(html)) throw new Error('The page names its style sheet in another way')
      return html.replace(
        inPage,
        (_, sheet: string) => `<script>
      const add = (rel, href) => document.head.append(Object.assign(document.createElement('link'), { rel, href }))
      add('stylesheet', '${sheet}')
      const prepare = () => ${JSON.stringify(later)}.forEach((file) => add('prefetch', '/h5/' + file))
      addEventListener('load', () => setTimeout(prepare, 1000))
    </script>`,
      )
    },
  },
}
