import { isNull } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { products } from '../standards/tables'
import { articlePicture, everyArticle } from './articles/all'
import { articles } from './tables'

export const table = articles

export async function fill(db: Database) {
  const crops = await db.select({ id: products.id, name: products.name }).from(products).where(isNull(products.ownerId))
  await db.insert(articles).values(
    everyArticle.map(({ name, picture, channel, crop, title, daysAgo, text }) => ({
      channel,
      productId: crops.find((product) => product.name === crop)?.id,
      title,
      picture: picture ? articlePicture(name) : '',
      text: text.trim(),
      releasedAt: shanghai().startOf('day').subtract(daysAgo, 'day').toDate(),
    })),
  )
}
