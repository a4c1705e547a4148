/*
 * Lists, creates and deletes the crops, stages and standards that users keep for themselves. Rows
 * are reached through own, which ties each query to the user who asks. Deleting first gets the
 * row, which refuses an unknown id, and then removes it by the id found.
 */
import { count, desc, eq } from 'drizzle-orm'
import {
  createPersonalProduct,
  deletePersonalProduct,
  deletePersonalStandard,
  deleteStage,
  listPersonalProducts,
  listPersonalStandards,
  listProductStages,
} from '../../../src/features/standards/library/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { orEmpty, personalStandardRecord, readLife } from './records'
import { products, stages, standards } from './tables'

/**
 * Pages count from 0, so a pageIndex of 2 skips 20 rows.
 */
const pageSize = 10
const unknownProduct = '没有找到这个作物'

/** The crops that users keep for themselves, and how they grow them. */
export const libraryAnswers = [
  answer(listPersonalProducts, async ({ fields, user, db }) => {
    const { id, name, picture } = products
    // The left join keeps crops that have no standards yet. Counting standards.id passes over the
    // nulls it leaves, so such a crop shows 0, where counting rows would show 1.
    const rows = await own(db, user, products)
      .select({ id, show_name: name, thumb_two: picture, standard_num: count(standards.id) }, undefined, pageSize)
      .leftJoin(standards, eq(standards.productId, id))
      .groupBy(id)
      .orderBy(desc(id))
      .offset(wholeNumber(fields.pageIndex) * pageSize)
    return orEmpty(rows.map((row) => ({ ...row, product_id: row.id })))
  }),

  answer(createPersonalProduct, async ({ fields, user, form }) => {
    const [name, scientificName] = [fields.name.trim(), fields.xname.trim()]
    // The name is trimmed and then counted in code points, from 1 to 20. The scientific name may
    // stay empty.
    if (!name || [...name].length > 20) throw new Refusal(0, '产品名称请填1到20个字')
    if (!isUploadName(fields.img)) throw new Refusal(0, '请上传产品头像')
    const product = await form.add(products, { ownerId: user, name, scientificName, picture: fields.img })
    return product.id
  }),

  answer(deletePersonalProduct, async ({ fields, user, db }) => {
    // An unknown crop is refused here, so the removal below runs only for one that was found.
    const { id } = await own(db, user, products).get(fields.productid, unknownProduct)
    await own(db, user, products).remove(id)
    return ''
  }),

  answer(listProductStages, async ({ fields, user, db }) => {
    const { id } = await own(db, user, products).get(fields.productid, unknownProduct)
    return { recordList: await readLife(db, id) }
  }),

  answer(deleteStage, async ({ fields, user, db }) => {
    const { id } = await own(db, user, stages).get(fields.lifeid, '没有找到这个周期')
    await own(db, user, stages).remove(id)
    return ''
  }),

  answer(deletePersonalStandard, async ({ fields, user, db }) => {
    const { id } = await own(db, user, standards).get(fields.standardid, '没有找到这个种植标准')
    await own(db, user, standards).remove(id)
    return ''
  }),

  answer(listPersonalStandards, async ({ fields, user, db }) => {
    // The join gives each standard the name and picture of its crop, and the newest come first.
    const rows = await own(db, user, standards)
      .select({ standard: standards, product: products }, undefined, pageSize)
      .innerJoin(products, eq(products.id, standards.productId))
      .orderBy(desc(standards.id))
      .offset(wholeNumber(fields.pageIndex) * pageSize)
    return orEmpty(
      rows.map(({ standard, product }) => ({
        ...personalStandardRecord(standard),
        product_id: product.id,
        show_name: product.name,
        img: product.picture,
      })),
    )
  }),
]
