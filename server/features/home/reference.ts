import { isNull } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { keep, removeOthers } from '../../references'
import { products } from '../standards/tables'
import { articlePicture, everyArticle } from './articles/all'
import { articles } from './tables'

export async function fill(db: Database) {
  const crops = await db.select({ id: products.id, name: products.name }).from(products).where(isNull(products.ownerId))
  const old = await db.select().from(articles)
  const rows = everyArticle.map(({ name, picture, channel, crop, title, source = '', daysAgo, text }) => ({
    name,
    channel,
    productId: crops.find((product) => product.name === crop)?.id,
    title,
    source,
    picture: picture ? articlePicture(name) : '',
    text: text.trim(),
    releasedAt:
      old.find((article) => article.name === name)?.releasedAt ??
      shanghai().startOf('day').subtract(daysAgo, 'day').toDate(),
  }))
  await removeOthers(db, articles, await keep(db, articles, [articles.name], rows))
}
