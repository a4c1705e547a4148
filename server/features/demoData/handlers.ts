/*
 * Tells the app which contents are made up. Each content has a check of its own, on the settings
 * or on the database, and the handler gathers the names of those whose check holds.
 */
import { listDemoContents, type DemoContent } from '../../../src/shell/operations'
import type { Database } from '../../database'
import { handle } from '../../handler'
import { settings } from '../../settings'
import { hasDemoDealers } from '../dealers/listDealers'
import { hasDemoMarkets } from '../market/demoQuotes'

/**
 * The Record type demands a check for each DemoContent.
 */
const isDemo: Record<DemoContent, (db: Database) => boolean | Promise<boolean>> = {
  // Without an address there is no outside registry to ask.
  registers: () => !settings.outsideServices.registry.address,
  weather: () => !settings.outsideServices.weather.address,
  prices: hasDemoMarkets,
  dealers: hasDemoDealers,
}

export const handlers = [
  handle(listDemoContents, async ({ db }) => {
    const contents: DemoContent[] = []
    for (const content of Object.keys(isDemo) as DemoContent[]) {
      if (await isDemo[content](db)) contents.push(content)
    }
    return contents
  }),
]
