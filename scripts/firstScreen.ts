import type { Plugin, Rolldown } from 'vite'

/**
 * What a thin network shows first: the launch screen, which waits for no style sheet, and then the entry page, whose
 * files come along with the app's own instead of in a second round.
 */
export const firstScreen = (entryPage: string): Plugin => ({
  name: 'first-screen',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle = {} }) {
      const chunks = Object.values(bundle).filter((file) => file.type === 'chunk')
      const page = chunks.find(({ facadeModuleId }) => facadeModuleId?.endsWith(entryPage))
      if (!page) return html

      const files = [...new Set(withImports(page, chunks))]
      const scripts = files.map(({ fileName }) => fileName).filter((file) => !html.includes(file))
      const sheets = files.flatMap(({ viteMetadata }) => [...(viteMetadata?.importedCss ?? [])])
      return html
        .replace(/ *<link rel="stylesheet".*\n/g, '')
        .replace('</head>', `${scripts.map(link('modulepreload')).join('')}</head>`)
        .replace('</body>', `${sheets.map(link('stylesheet')).join('')}</body>`)
    },
  },
})

/** A chunk behind all that it imports, the app's own chunk first. */
const withImports = (chunk: Rolldown.OutputChunk, chunks: Rolldown.OutputChunk[]): Rolldown.OutputChunk[] => [
  ...chunks.filter(({ fileName }) => chunk.imports.includes(fileName)).flatMap((used) => withImports(used, chunks)),
  chunk,
]

const link = (kind: string) => (file: string) => `  <link rel="${kind}" crossorigin href="/h5/${file}">\n  `
