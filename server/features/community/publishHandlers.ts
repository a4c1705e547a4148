/*
 * Stores what growers publish: circle posts as kind 1, offers as kind 3. Both take the text
 * through `admitMessage` before they write a post, then pass the same post to `recognise` and
 * `add`. An offer is a post plus a row in `offers` with its goods, so the post goes first to
 * supply the id.
 */
import { and, eq, exists } from 'drizzle-orm'
import {
  publishCirclePost,
  publishOffer,
  type CargoType,
  type OfferFields,
} from '../../../src/features/community/operations'
import { isPhoneNumber } from '../../../src/features/login/phoneNumber'
import { amount, calendarDay, limited } from '../../fields'
import { whereEqual } from '../../form'
import { handle, type Received } from '../../handler'
import { shared } from '../../own'
import { admitMessage } from '../../rateLimit'
import { Refusal } from '../../refusal'
import { readPhotos } from '../experts/photos'
import { findProduct } from '../experts/product'
import { keepReactedPost } from '../experts/reactions'
import { posts } from '../experts/tables'
import { offers } from './tables'

/**
 * The compiler doesn't notice a cargo type missing from this array; `readGoods` would refuse it.
 */
const cargoTypes: CargoType[] = ['现货供应', '预售订购', '求购信息']

export const publishHandlers = [
  handle(publishCirclePost, async ({ fields, user, client, form, db }) => {
    await admitMessage(db, client, fields.remarks)
    const post = {
      kind: 1 as const,
      authorId: user,
      text: fields.remarks.trim(),
      pictures: readPhotos(fields.imgSrc),
      createdAt: new Date(),
    }
    await keepReactedPost(db, form)
    await form.recognise(posts, post)
    await form.add(posts, post, { most: 3000, where: eq(posts.kind, 1) })
    return ''
  }),

  handle(publishOffer, async ({ fields, user, client, form, db }) => {
    const { name: crop } = await findProduct(db, user, fields.productId)
    const goods = readGoods(fields, crop)
    // The goods are read first because a blank description is replaced by a line made from them,
    // such as "出售普罗旺斯番茄 3000斤，3.2元/斤". That line is then admitted like a written one.
    const text = fields.description.trim() || inShort(goods)
    await admitMessage(db, client, text)
    const post = {
      kind: 3 as const,
      authorId: user,
      text,
      pictures: readPhotos(fields.imgSrc),
      crop,
      createdAt: new Date(),
    }
    await keepReactedPost(db, form)
    // Ties the subquery to the post row outside it, so a post matches only if its own offer has
    // equal goods. Text and crop alone wouldn't tell apart two offers that differ in price.
    const whereSameGoods = and(eq(offers.postId, posts.id), whereEqual(offers, goods))
    await form.recognise(posts, post, exists(shared(db).select().from(offers).where(whereSameGoods)))
    const { id: postId } = await form.add(posts, post, { most: 500, where: eq(posts.kind, 3) })
    // If the post already has an offer row, its goods are replaced instead of the insert failing.
    await db
      .insert(offers)
      .values({ postId, ...goods })
      .onConflictDoUpdate({ target: offers.postId, set: goods })
    return ''
  }),
]

/**
 * Checks run in order and the first failure is the one reported. Supply may begin and end on the
 * same day, and a blank name becomes the crop. The least quantity never exceeds the whole: 500 of
 * 200 becomes 200, and an empty one becomes 1.
 */
function readGoods(fields: Received<OfferFields>, crop: string) {
  const cargoType = cargoTypes.find((type) => type === fields.cargotype)
  if (!cargoType) throw new Refusal(0, '请选择出售还是求购')
  const firstDay = calendarDay(fields.startsupply)
  const lastDay = calendarDay(fields.endsupply)
  if (lastDay < firstDay) throw new Refusal(0, '结束日期不能早于开始日期')
  const phone = fields.phone.trim()
  if (!isPhoneNumber(phone)) throw new Refusal(0, '请输入正确的电话号码')
  const quantity = readJin(fields.supplyquantity, '请输入数量')
  return {
    name: limited(fields.name, 20) || crop,
    cargoType,
    price: amount(fields.specifications, { from: 0.01, below: 100_000, refusal: new Refusal(0, '请输入价格') }),
    leastQuantity: fields.batchquantity ? Math.min(quantity, readJin(fields.batchquantity, '请输入起批数量')) : 1,
    quantity,
    shipsFrom: limited(fields.shippingaddress, 40),
    logistics: limited(fields.logisticsmode, 40),
    firstDay,
    lastDay,
    phone,
  }
}

function readJin(text: string, missing: string): number {
  const refusal = new Refusal(0, missing)
  // Jin are kept whole: 2.5 becomes 3. The range is checked before rounding.
  return Math.round(amount(text, { from: 1, below: 100_000_000, refusal }))
}

/** What neighbours read of an offer without a description. */
const inShort = ({ name, cargoType, quantity, price }: ReturnType<typeof readGoods>) =>
  `${cargoType === '求购信息' ? '求购' : '出售'}${name} ${quantity}斤，${price}元/斤`
