import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import subsetFont from 'subset-font'
import type { Plugin } from 'vite'

/** Every single word in quotes: whichever icon is drawn, its name is among them. */
function* wordsIn(folder: string) {
  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!/\.(vue|ts|mjs)$/.test(file)) continue
    yield* readFileSync(join(folder, file), 'utf8').match(/(?<=["'`])[\w-]+(?=["'`])/g) ?? []
  }
}

const font = /data:font\/woff2;[^,]*base64,([\w+/=]+)/

/**
 * Vant's style sheets carry its font of some 250 icons inside them. The app takes along those that it or Vant names, in a
 * file of their own, so that only who draws an icon waits for it.
 */
export const iconFont: Plugin = {
  name: 'icon-font',
  apply: 'build',
  enforce: 'post',

  transform: {
    order: 'pre',
    filter: { id: /vant\/es\/icon\/index\.css$/ },
    async handler(styles) {
      const words = new Set([...wordsIn('src'), ...wordsIn('node_modules/vant/es')])
      let drawn = ''
      const rules = styles.replace(
        /\.van-icon-([\w-]+):before{content:"\\(\w+)"}/g,
        (rule, name: string, code: string) => {
          if (!words.has(name)) return ''
          drawn += String.fromCodePoint(parseInt(code, 16))
          return rule
        },
      )
      const whole = Buffer.from(font.exec(styles)![1]!, 'base64')
      const part = await subsetFont(whole, drawn, { targetFormat: 'woff2' })
      return rules.replace(font, `data:font/woff2;base64,${part.toString('base64')}`)
    },
  },

  generateBundle(_, bundle) {
    let found = false
    for (const file of Object.values(bundle)) {
      if (file.type !== 'asset' || !file.fileName.endsWith('.css')) continue
      file.source = String(file.source).replace(font, (_, font: string) => {
        found = true
        const reference = this.emitFile({ type: 'asset', name: 'icons.woff2', source: Buffer.from(font, 'base64') })
        return `/h5/${this.getFileName(reference)}`
      })
    }
    if (!found) throw new Error("Vant's style sheets carry no icon font where iconFont looks for it")
  },
}
