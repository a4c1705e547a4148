/*
 * Reads the products that a user follows and shapes them for the profile and for the market pages.
 * Both readers start from followedProducts, so they agree on which products count and in what
 * order.
 */
import { and, eq, inArray, isNull } from 'drizzle-orm'
import type { QuoteSubscription } from '../../../src/features/market/operations'
import { cropPicture } from '../../../src/shell/pictures'
import type { Database } from '../../database'
import { own } from '../../own'
import { products } from '../standards/tables'
import { bestQuotes } from './quotes'
import { quoteSubscriptions } from './tables'

/** Whose prices a user follows, the newest last. */
async function followedProducts(db: Database, user: number) {
  // Subscriptions hold only a name, which a user's own copy of a crop can share, so the join
  // accepts catalogue rows without an owner. A name that the catalogue lacks drops out.
  const whereThis = and(eq(products.name, quoteSubscriptions.product), isNull(products.ownerId))
  return own(db, user, quoteSubscriptions)
    .select({ id: products.id, name: products.name, picture: products.picture })
    .innerJoin(products, whereThis)
    .orderBy(quoteSubscriptions.since)
}

/** For a user's profile. */
export async function readSubscriptions(db: Database, user: number) {
  const followed = await followedProducts(db, user)
  return followed.map(({ id, name, picture }) => ({
    service_name: name,
    service_info_num: id,
    service_img: cropPicture(picture),
  }))
}

/** With the price where each brings most. */
export async function readSubscribedQuotes(db: Database, user: number): Promise<QuoteSubscription[]> {
  const followed = await followedProducts(db, user)
  const ids = followed.map(({ id }) => id)
  // With nothing followed there is nothing to look up, so the query is skipped.
  const best = ids.length ? await bestQuotes(db, inArray(products.id, ids)) : []
  return followed.map((product) =>
    subscriptionRecord(
      product,
      best.find(({ productId }) => productId === product.id),
    ),
  )
}

/**
 * A best price of 3.2 gives zzprices [{ price: 3.2 }] and price "3.2"; without a quote they are []
 * and the text "null".
 */
export const subscriptionRecord = (
  { name, picture }: { name: string; picture: string },
  best?: { price: number },
): QuoteSubscription => ({
  type2value: name,
  img: picture,
  zzprices: best ? [{ price: best.price }] : [],
  price: String(best?.price ?? null),
})
