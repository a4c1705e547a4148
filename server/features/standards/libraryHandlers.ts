/*
 * Lists, shows, creates and deletes users' own crops and standards, and saves a standard's name,
 * class and environment. Queries go through own, so they stay with the user who asks. Saving a
 * standard serves both new and existing ones: stored values fill in what an edit leaves out, and
 * the result is checked as a whole before it is written. Class and environment are stored as
 * places in their lists, which placeIn and headerOf translate in opposite directions.
 */
import { and, count, desc, eq, ne } from 'drizzle-orm'
import { loadPersonalProduct, saveStandardHeader } from '../../../src/features/standards/editing/operations'
import {
  createPersonalProduct,
  deletePersonalProduct,
  deletePersonalStandard,
  listPersonalProducts,
  listPersonalStandards,
} from '../../../src/features/standards/library/operations'
import { handle } from '../../handler'
import { overStored, rowsBefore } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { environments, standardClasses } from './dictionaries'
import { demand } from './fields'
import { notFound } from './notFound'
import { orEmpty, personalStandardRecord, readLife } from './records'
import { products, standards } from './tables'

/**
 * Pages count from 0, the first page that rowsBefore is given.
 */
const pageSize = 10

/** The crops that users keep for themselves, and how they grow them. */
export const libraryHandlers = [
  handle(listPersonalProducts, async ({ fields, user, db }) => {
    const { id, name, picture } = products
    // Crops without standards stay in the list thanks to the left join, and counting standards.id
    // gives them 0, since nulls aren't counted.
    const rows = await own(db, user, products)
      .select({ id, show_name: name, thumb_two: picture, standard_num: count(standards.id) })
      .leftJoin(standards, eq(standards.productId, id))
      .groupBy(id)
      .orderBy(desc(id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    return orEmpty(rows.map((row) => ({ ...row, product_id: row.id })))
  }),

  handle(loadPersonalProduct, async ({ fields, user, db }) => {
    const product = await own(db, user, products).find(fields.productid)
    // A crop that isn't found gives an empty answer, not a refusal.
    if (!product) return ''
    const theirs = await own(db, user, standards).list(eq(standards.productId, product.id)).orderBy(standards.id)
    return {
      standardList: {
        product_id: product.id,
        show_name: product.name,
        xname: product.scientificName,
        img: product.picture,
        lifeList: await readLife(db, product.id),
        standardList: orEmpty(theirs.map(personalStandardRecord)),
      },
      ref_product_id: product.refId ?? ('' as const),
    }
  }),

  handle(createPersonalProduct, async ({ fields, user, form }) => {
    const [name, scientificName] = [fields.name.trim(), fields.xname.trim()]
    // Spreading counts code points, so a rare character outside the basic plane counts as one of
    // the 20.
    if (!name || [...name].length > 20) throw new Refusal(0, '产品名称请填1到20个字')
    if (!isUploadName(fields.img)) throw new Refusal(0, '请上传产品头像')
    const product = await form.add(
      products,
      { ownerId: user, name, scientificName, picture: fields.img },
      { most: 500 },
    )
    return product.id
  }),

  handle(deletePersonalProduct, async ({ fields, user, db }) => {
    // The message goes along with the removal, so no separate look-up is needed to refuse an
    // unknown crop.
    await own(db, user, products).remove(fields.productid, notFound.product)
    return ''
  }),

  handle(listPersonalStandards, async ({ fields, user, db }) => {
    const rows = await own(db, user, standards)
      .select({ standard: standards, product: products })
      .innerJoin(products, eq(products.id, standards.productId))
      .orderBy(desc(standards.id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    return orEmpty(
      rows.map(({ standard, product }) => ({
        ...personalStandardRecord(standard),
        product_id: product.id,
        show_name: product.name,
        img: product.picture,
      })),
    )
  }),

  handle(saveStandardHeader, async ({ fields, user, form, db }) => {
    const isNew = !fields.sid || fields.sid === 'add'
    // An existing standard is locked, since its stored values are about to be merged with the sent
    // ones and another edit in between would be lost.
    const [old] = isNew ? [] : await own(db, user, standards).list(fields.sid).for('update')
    if (!isNew && !old) throw new Refusal(0, notFound.standard)
    // An edit may send only some of the fields; the stored header supplies the others. A new
    // standard has nothing to fall back on, so its fields are taken as they came.
    const { name, type, envirtype } = old ? overStored(headerOf(old), fields) : fields
    const header = {
      name: demand(name, '请输入标准名称', 32),
      classNumber: placeIn(standardClasses, type, '请选择种植标准'),
      environmentNumber: placeIn(environments, envirtype, '请选择环境标准'),
    }
    // An existing standard keeps its crop whatever productid was sent.
    const product = await own(db, user, products).get(old?.productId ?? fields.productid, notFound.product)
    // Names are unique within a crop. The standard itself, or the one this form already added, is
    // left out so that it doesn't clash with itself.
    const whereTaken = and(
      eq(standards.productId, product.id),
      eq(standards.name, header.name),
      ne(standards.id, old?.id ?? form.added ?? 0),
    )
    if (await own(db, user, standards).count(whereTaken)) throw new Refusal(0, '已经有这个名称的标准了')
    if (old) await own(db, user, standards).update(old.id, header)
    // The limit of 100 is counted within this crop, not over all the user's standards.
    const room = { most: 100, where: eq(standards.productId, product.id) }
    return (old ?? (await form.add(standards, { ...header, productId: product.id }, room))).id
  }),

  handle(deletePersonalStandard, async ({ fields, user, db }) => {
    await own(db, user, standards).remove(fields.standardid, notFound.standard)
    return ''
  }),
]

/**
 * Turns stored places back into the words that placeIn reads: 1 becomes the first entry. A place
 * outside the list becomes empty text, which is refused on saving unless the user sends a new
 * choice.
 */
const headerOf = ({ name, classNumber, environmentNumber }: typeof standards.$inferSelect) => ({
  name,
  type: standardClasses[classNumber - 1] ?? '',
  envirtype: environments[environmentNumber - 1] ?? '',
})

/**
 * Gives the place counted from 1, so that 0 is left to mean not found. Stored rows hold these
 * places, so the order of both lists has to stay.
 */
function placeIn(list: string[], text: string, missing: string): number {
  const place = list.indexOf(text) + 1
  if (!place) throw new Refusal(0, missing)
  return place
}
