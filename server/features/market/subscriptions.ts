import { and, eq, isNull } from 'drizzle-orm'
import { cropPicture } from '../../../src/shell/pictures'
import type { Database } from '../../database'
import { own } from '../../own'
import { products } from '../standards/tables'
import { quoteSubscriptions } from './tables'

/** Whose prices a user follows, the newest last. */
export async function readSubscriptions(db: Database, user: number) {
  const whereSubscribed = and(eq(products.name, quoteSubscriptions.product), isNull(products.ownerId))
  const found = await own(db, user, quoteSubscriptions)
    .select({ name: quoteSubscriptions.product, picture: products.picture })
    .leftJoin(products, whereSubscribed)
    .orderBy(quoteSubscriptions.since)
  return found.map(({ name, picture }) => ({ service_name: name, service_img: cropPicture(picture ?? '') }))
}
