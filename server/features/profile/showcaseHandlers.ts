/*
 * Serves what a farm shows of itself: its small shop with goods, and the standards by which it
 * grows. `getMyMall` starts from the user who asks, while the standards are looked up by the `uid`
 * in the request, so anyone's can be seen. Both requests for a store id are answered with an empty
 * text.
 */
import { eq } from 'drizzle-orm'
import {
  getEnterpriseStoreId,
  getEnterpriseStoreIdFromMyplant,
  getMyMall,
  listEnterpriseStandards,
  type Goods,
} from '../../../src/features/profile/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { classOf, environmentOf, orEmpty } from '../standards/records'
import { products, standards } from '../standards/tables'
import { enterprises, farmGoods } from './tables'

export const showcaseHandlers = [
  handle(getMyMall, async ({ user, db }) => {
    // The shop has the name of the farm.
    const [farm] = await own(db, user, enterprises).list().orderBy(enterprises.id)
    // A user without an enterprise gets an empty shop with `mid` 0, not a refusal. With several,
    // the one with the lowest id counts.
    return {
      mymall: {
        info: { mid: farm?.id ?? 0, sname: farm?.name ?? '', img: '' },
        mall: farm ? await goodsOf(db, farm.id) : [],
      },
    }
  }),

  handle(listEnterpriseStandards, async ({ fields, db }) => {
    // The owner is that of the product, as a standard is tied to a user only through it. The list
    // ends after the 50 oldest ids.
    const found = await shared(db)
      .select({ standard: standards, product: products })
      .from(standards)
      .innerJoin(products, eq(products.id, standards.productId))
      .where(eq(products.ownerId, wholeNumber(fields.uid)))
      .orderBy(standards.id)
      .limit(50)
    return {
      enterpriseProductStandard: orEmpty(
        found.map(({ standard, product }) => ({
          id: standard.id,
          product_id: product.id,
          thumb_1: product.picture,
          name: standard.name,
          productname: product.name,
          type: classOf(standard),
          envir_type: environmentOf(standard),
        })),
      ),
    }
  }),

  handle(getEnterpriseStoreId, () => '' as const),
  handle(getEnterpriseStoreIdFromMyplant, () => '' as const),
]

/** What an enterprise offers in its small shop, to everybody. */
export async function goodsOf(db: Database, enterpriseId: number): Promise<Goods[]> {
  // Reads by enterprise and not by user, so the owner's shop and the page that visitors see show
  // the same goods, at most 100 in the order of their ids.
  const found = await shared(db)
    .select()
    .from(farmGoods)
    .where(eq(farmGoods.enterpriseId, enterpriseId))
    .orderBy(farmGoods.id)
    .limit(100)
  return found.map(({ id, title, picture, price }) => ({ id, title, image: picture, favourPrice: price }))
}
