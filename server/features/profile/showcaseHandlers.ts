import { eq } from 'drizzle-orm'
import {
  getEnterpriseStoreId,
  getEnterpriseStoreIdFromMyplant,
  getMyMall,
  listEnterpriseStandards,
} from '../../../src/features/profile/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { own, shared } from '../../own'
import { classOf, environmentOf, orEmpty } from '../standards/records'
import { products, standards } from '../standards/tables'
import { enterprises, farmGoods } from './tables'

export const showcaseHandlers = [
  handle(getMyMall, async ({ user, db }) => {
    // The shop has the name of the farm.
    const [farm] = await own(db, user, enterprises).list().orderBy(enterprises.id)
    const goods = await own(db, user, farmGoods)
      .list(eq(farmGoods.enterpriseId, farm?.id ?? 0))
      .orderBy(farmGoods.id)
    return {
      mymall: {
        info: { mid: farm?.id ?? 0, sname: farm?.name ?? '', img: '' },
        mall: goods.map(({ id, title, picture, price }) => ({ id, title, image: picture, favourPrice: price })),
      },
    }
  }),

  handle(listEnterpriseStandards, async ({ fields, db }) => {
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
