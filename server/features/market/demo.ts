/*
 * Fills the database with the demo markets, then gives the demo user two subscriptions and three
 * footprints, dated back from now.
 */
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { openDemoMarkets } from './demoQuotes'
import { quoteFootprints, quoteSubscriptions } from './tables'

const day = 24 * 60 * 60 * 1000
/**
 * Fractions of a day work too: ago(0.2) is 4.8 hours before now.
 */
const ago = (days: number) => new Date(Date.now() - days * day)

export async function fill(db: Database) {
  await openDemoMarkets(db)
  const userId = demoUser.id
  await db.insert(quoteSubscriptions).values([
    { userId, product: '番茄', since: ago(90) },
    { userId, product: '黄瓜', since: ago(40) },
  ])
  await db.insert(quoteFootprints).values([
    { userId, product: '番茄', seenAt: ago(0.2) },
    { userId, product: '草莓', seenAt: ago(1) },
    { userId, product: '辣椒', seenAt: ago(5) },
  ])
}
