/*
 * Answers what a user follows and has looked at on the market pages. Both are stored under the
 * product's name in tables keyed by user and product, so a product appears once per user in each.
 * Following returns the same kind of record as the list on the home page, built by
 * subscriptionRecord.
 */
import { desc, eq } from 'drizzle-orm'
import {
  getMarketHome,
  listQuoteFootprints,
  recordQuoteFootprint,
  subscribeProductQuotes,
  unsubscribeProductQuotes,
} from '../../../src/features/market/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own, shared } from '../../own'
import { findCrop } from '../standards/crops'
import { bestQuotes, whereProduct, readCategories } from './quotes'
import { readSubscribedQuotes, subscriptionRecord } from './subscriptions'
import { products } from '../standards/tables'
import { quoteFootprints, quoteSubscriptions } from './tables'

/** Whose prices a user follows and has looked at. */
export const subscriptionHandlers = [
  handle(getMarketHome, async ({ user, db }) => ({
    mySubscribe: user ? await readSubscribedQuotes(db, user) : [],
    quotClass: await readCategories(db),
  })),

  handle(subscribeProductQuotes, async ({ fields, user, db }) => {
    const crop = await findCrop(db, wholeNumber(fields.pid))
    const subscription = { userId: user, product: crop.name, since: new Date() }
    // A product already followed conflicts with the primary key, so nothing is inserted, returning
    // gives an empty array and the next line refuses.
    const added = await db.insert(quoteSubscriptions).values(subscription).onConflictDoNothing().returning()
    if (!added.length) throw new Refusal(2, '请勿重复订阅')
    const [best] = await bestQuotes(db, eq(products.id, crop.id))
    return subscriptionRecord(crop, best)
  }),

  handle(unsubscribeProductQuotes, async ({ fields, user, db }) => {
    await own(db, user, quoteSubscriptions).remove(eq(quoteSubscriptions.product, fields.name))
    return ''
  }),

  handle(recordQuoteFootprint, async ({ fields, user, db }) => {
    // The name is converted before both the check and the insert, so the footprint holds the
    // converted form.
    const product = cropNamed(fields.name)
    // An unknown product has no price page to return to.
    if (!(await shared(db).$count(products, whereProduct(product)))) return ''
    const seenAt = new Date()
    // A second look at the same product only moves seenAt forward, which brings it to the front of
    // the list.
    await db
      .insert(quoteFootprints)
      .values({ userId: user, product, seenAt })
      .onConflictDoUpdate({ target: [quoteFootprints.userId, quoteFootprints.product], set: { seenAt } })
    return ''
  }),

  handle(listQuoteFootprints, async ({ user, db }) => {
    const seen = own(db, user, quoteFootprints).select({ name: quoteFootprints.product })
    return { myfoot: { result: await seen.orderBy(desc(quoteFootprints.seenAt)).limit(12) } }
  }),
]
