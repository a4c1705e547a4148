import type { Plugin } from 'vite'

/** Vant's style sheets carry its icon font inside them; in a file of its own, only who draws an icon waits for it. */
export const iconFont: Plugin = {
  name: 'icon-font',
  apply: 'build',
  enforce: 'post',
  generateBundle(_, bundle) {
    let found = false
    for (const file of Object.values(bundle)) {
      if (file.type !== 'asset' || !file.fileName.endsWith('.css')) continue
      file.source = String(file.source).replace(/data:font\/woff2;[^,]*base64,([\w+/=]+)/g, (_, font: string) => {
        found = true
        const reference = this.emitFile({ type: 'asset', name: 'icons.woff2', source: Buffer.from(font, 'base64') })
        return `/h5/${this.getFileName(reference)}`
      })
    }
    if (!found) throw new Error("Vant's style sheets carry no icon font where iconFont looks for it")
  },
}
