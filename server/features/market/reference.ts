/*
 * Turns the 水产品 and 畜产品 goods into catalogue rows and hands them to keep, then opens the demo
 * markets where hasDemoMarkets finds them.
 */
import type { Database } from '../../database'
import { keep } from '../../references'
import { products } from '../standards/tables'
import { hasDemoMarkets, openDemoMarkets } from './demoQuotes'
import { otherGoods } from './goods'
import { goodsPicture } from './pictures'

export async function fill(db: Database) {
  const goods = Object.entries({ ...otherGoods.水产品, ...otherGoods.畜产品 })
  // Ids count up from 301 in entry order, so a good inserted earlier shifts those after it.
  const rows = goods.map(([name, icon], place) => ({ id: 301 + place, name, picture: goodsPicture(icon) }))
  await keep(db, products, [products.id], rows)
  // Those that a filled database has from earlier
  if (await hasDemoMarkets(db)) await openDemoMarkets(db)
}
