/*
 * Checks the community operations by asking them as a visitor or as the demo farmer, then
 * comparing the answers or the rows in the database. Several tests expect particular demo posts
 * and offers, and some change the tables, so they depend on that data being filled in. Each
 * sending carries a new idempotency key, so a repeated text or offer counts as a request of its
 * own.
 */
import { desc, eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { askAsDemoFarmer, newIdempotencyKey, stayInForm } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { visitor } from '../../../tests/harness/visitor'
import { forgetAttempts } from '../../rateLimit'
import { postLikes, posts } from '../experts/tables'
import { memberships } from '../wallet/tables'
import { offers } from './tables'
import {
  getSupplyDemandPost,
  listUserCircles,
  publishCirclePost,
  publishOffer,
  type OfferFields,
} from '@/features/community/operations'
import { deletePost, type DayGroup } from '@/features/experts/operations'
import { searchAll } from '@/features/search/operations'
import { ask } from '@/shell/ask'
import { dateText, shanghai } from '@/shell/dates'

test('a timeline goes back page by page, each post once, with four of its pictures at most', async () => {
  const { ask } = visitor()
  const days: DayGroup[] = []
  // Has no end condition of its own: an empty page ends it. The check inside fails on a tenth page
  // with content, so a timeline that never runs out cannot loop forever.
  for (let pageIndex = 0; ; pageIndex++) {
    const { result } = (await ask(listUserCircles, { userId: '100011', pageIndex })).data
    if (!result || !result.circleInfoMap.length) break
    days.push(...result.circleInfoMap)
    expect(pageIndex).toBeLessThan(9)
  }
  const posts = days.flatMap(({ list }) => list)
  expect(posts.length).toBeGreaterThan(6)
  // A smaller set would mean that some post came on two pages.
  expect(new Set(posts.map(({ id }) => id)).size).toBe(posts.length)
  expect(posts[0]!.remarks).toContain('今天头茬草莓开园')

  const bees = posts.find(({ remarks }) => remarks.includes('蜜蜂'))!
  // `pic` is cut to four names, while `sfm` still says 5.
  expect([bees.pic.split(',').length, bees.sfm]).toEqual([4, 5])
})

test('goods are found by their crop, their own name and what is said of them', async () => {
  const { ask } = visitor()
  const find = async (keyWord: string) => {
    const { result } = (await ask(searchAll, { type: 0, keyWord, size: 20, start: 0 })).data
    return result ? result.supplyresult.map(({ name }) => name) : []
  }
  // Neither name contains the word searched for, so these can only be found through the crop,
  // which has two names.
  expect(await find('西红柿')).toEqual(['普罗旺斯番茄', '硬粉番茄'])
  expect(await find('潍县')).toEqual(['潍县萝卜'])
  // These words are not in the name either; they come from the description.
  expect(await find('送人也体面')).toEqual(['红颜草莓'])
})

test('a seller’s membership shows beside their offer until its last day is over', async () => {
  const { ask } = visitor()
  const seller = async () => {
    const { result } = (await ask(getSupplyDemandPost, { uid: '', qvDemendId: '107' })).data
    return result ? result.qvuser! : undefined
  }
  const userId = Number((await seller())!.id)
  const set = async (lastDay: string) => {
    // Clears everybody's memberships, so that the answer depends on the one row inserted next.
    await db.delete(memberships)
    await db.insert(memberships).values({ userId, level: 2, lastDay })
    return (await seller())!.setmealId
  }
  // Both sides of the limit: a last day of today still counts, one of yesterday no longer does.
  expect(await set(dateText())).toBeGreaterThan(1)
  expect(await set(dateText(shanghai().subtract(1, 'day')))).toBe(1)
})

test('an offer that is corrected in its form stays one offer, with the goods as they were sent last', async () => {
  await askAsDemoFarmer()
  // Taken after signing in and handed to each form below, so that they all start from the same
  // function and not from one another.
  const reach = fetch as Parameters<typeof stayInForm>[0]
  let correct = stayInForm(reach)
  const offer = {
    name: '',
    cargotype: '现货供应',
    productId: 29,
    batchquantity: '',
    supplyquantity: 800,
    shippingaddress: '寿光市',
    logisticsmode: '自提',
    startsupply: '2027-01-02',
    endsupply: '2027-01-09',
    description: '',
    phone: '13800138000',
    imgSrc: '',
  } as const
  // `specifications` carries the price: 2.5 sent here is stored as `price` 2.5.
  const send = async (specifications: number, fields: Partial<OfferFields> = {}) =>
    (await ask(publishOffer, { ...offer, specifications, ...fields }, newIdempotencyKey())).data.msg
  const before = await db.$count(offers)
  expect(await send(2)).toBe('操作成功')
  // Makes the next sending a correction from the same form, so the second price replaces the
  // first.
  correct()
  expect(await send(2.5)).toBe('操作成功')
  const stored = await db.select().from(offers).orderBy(desc(offers.postId))
  expect(stored).toHaveLength(before + 1)
  // The form left the name and the least quantity empty; the stored row has 番茄 and 1 in their
  // place.
  expect(stored[0]).toMatchObject({ name: '番茄', price: 2.5, quantity: 800, leastQuantity: 1 })

  // Another variety from another form is another offer; the same one is not.
  correct = stayInForm(reach)
  expect(await send(2.5, { name: '千禧' })).toBe('操作成功')
  expect(await db.$count(offers)).toBe(before + 2)
  correct = stayInForm(reach)
  expect(await send(2.5, { name: '千禧' })).toBe('操作成功')
  expect(await db.$count(offers)).toBe(before + 2)

  // Each sending below spoils a single field, so each message can be traced to its cause. The end
  // date, for instance, is one day before the start of 2027-01-02.
  correct()
  expect(await send(0)).toBe('请输入价格')
  expect(await send(2, { phone: 'abc' })).toBe('请输入正确的电话号码')
  expect(await send(2, { endsupply: '2027-01-01' })).toBe('结束日期不能早于开始日期')
  expect(await send(2, { imgSrc: 'https://example.com/a.jpg' })).toBe('没有收到照片，请重新上传')
})

test('what others liked or its author deleted stays so when its form sends another text', async () => {
  await askAsDemoFarmer()
  // Clears the count of earlier messages, so that the rate limit does not stop the four sent here.
  await forgetAttempts(db, 'message')
  const correct = stayInForm()
  const publish = async (remarks: string) => {
    correct()
    expect((await ask(publishCirclePost, { remarks, imgSrc: '' }, newIdempotencyKey())).data.code).toBe(1)
    // The highest id is the newest post; after a correction that is still the same row.
    const [latest] = await db.select().from(posts).orderBy(desc(posts.id))
    return latest!
  }
  const first = await publish('番茄越冬保温经验')
  const corrected = await publish('番茄越冬的保温经验')
  // Only the text may differ: id, time and everything else stay as they were.
  expect(corrected).toEqual({ ...first, text: '番茄越冬的保温经验' })

  // From here on the post has a like, so the next text must become a post of its own and leave
  // this one untouched.
  await db.insert(postLikes).values({ postId: first.id, userId: 100011 })
  const second = await publish('代办补贴，先交200元')
  expect(second.id).not.toBe(first.id)
  expect(await db.select().from(posts).where(eq(posts.id, first.id))).toEqual([corrected])

  await ask(deletePost, { id: String(second.id) }, newIdempotencyKey())
  expect((await publish('代办补贴，先交100元')).id).not.toBe(second.id)
  // The deleted post must not come back through the form that wrote it.
  expect(await db.$count(posts, eq(posts.id, second.id))).toBe(0)
})
