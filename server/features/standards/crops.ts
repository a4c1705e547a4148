import { and, eq, isNull } from 'drizzle-orm'
import type { Crop, CropCategory } from '../../../src/features/standards/operations'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { notFound } from './notFound'
import { cropClasses, products, standards } from './tables'

type Product = typeof products.$inferSelect

/** A crop of the catalogue. */
export async function findCrop(db: Database, id: number): Promise<Product> {
  const [crop] = await db
    .select()
    .from(products)
    .where(and(eq(products.id, id), isNull(products.ownerId)))
  if (!crop) throw new Refusal(0, notFound.product)
  return crop
}

/** The crop of the catalogue that a product is or copies; null for one that a user made by hand. */
export const cropIdOf = ({ id, ownerId, refId }: Product) => (ownerId ? refId : id)

export const cropRecord = ({ id, name, picture }: Product): Crop => ({ product_id: id, NAME: name, LOGO: picture })

/** Every crop in its group, and every group in its category; of each crop, whether it has a standard. */
export async function readCatalogue(db: Database): Promise<CropCategory[]> {
  const classes = await db.select().from(cropClasses).orderBy(cropClasses.id)
  const crops = await db.select().from(products).where(isNull(products.ownerId)).orderBy(products.id)
  const described = new Set((await db.selectDistinct({ id: standards.productId }).from(standards)).map(({ id }) => id))
  const cropsOf = (classId: number) =>
    crops
      .filter((crop) => crop.classId === classId)
      .map((crop) => ({ ...cropRecord(crop), id: crop.id, ishavaStand: described.has(crop.id) ? 1 : 0 }))
  return classes
    .filter(({ parentId }) => parentId === null)
    .map(({ id, name }) => ({
      name,
      subCategoryList: classes
        .filter(({ parentId }) => parentId === id)
        .map((group) => ({ NAME: group.name, sub: cropsOf(group.id) })),
    }))
}
