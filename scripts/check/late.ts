import type { CompatStatement } from '@mdn/browser-compat-data'
import { oldestBrowsers } from '../oldestBrowsers'

/** As the data calls them. A link in a message often opens in a WebView. */
const names: Record<string, string[]> = { chrome: ['chrome_android', 'webview_android'], ios: ['safari_ios'] }

const oldest = oldestBrowsers.flatMap((browser) => {
  const [, name = '', version] = browser.match(/([a-z]+)(\d+)/)!
  return names[name]!.map((name) => [name, Number(version)] as const)
})

/** Whether one of the oldest browsers lacks a thing. The build writes the prefixes that they want. */
export const isLate = (thing?: CompatStatement) =>
  oldest.some(([browser, version]) => {
    const support = thing?.support[browser as 'safari_ios']
    return (
      support &&
      ![support].flat().some(({ version_added, version_removed, flags, alternative_name }) => {
        const isThere = version_added && parseFloat(version_added.replace('≤', '')) <= version
        const isGone = version_removed && parseFloat(version_removed) <= version
        return isThere && !isGone && !flags && !alternative_name
      })
    )
  })
