import { execSync } from 'node:child_process'
import { chromium, type BrowserContextOptions } from 'playwright-core'

/** A phone with a screen of the usual size. */
export const phoneScreen: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
  locale: 'zh-CN',
}

/** The browser that the setting names, or the one on the path; without its own windows it needs a third of the work. */
export const launchChromium = () =>
  chromium.launch({
    executablePath:
      process.env.CHROMIUM ??
      execSync('command -v chromium-headless-shell || command -v chromium', { encoding: 'utf8' }).trim(),
    chromiumSandbox: false,
  })
