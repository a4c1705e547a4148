/*
 * Serves the dealer directory: lists by region, trade and search, the details of one dealer, and
 * what a user has viewed or collected. The lists differ in the condition that they build;
 * listDealers does the paging and the order. Marking a dealer writes either a view or a
 * collection, and the lists of both read these rows back joined with the dealers. The handlers for
 * consignments are added at the end, so that one array holds them together.
 */
import { and, count, desc, eq, sql } from 'drizzle-orm'
import * as asked from '../../../src/features/dealers/operations'
import { provinces } from '../../../src/features/dealers/provinces'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { dateText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { flag, rowsBefore, wholeNumber } from '../../fields'
import { Outcome, Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { holds } from '../../search'
import { consignmentHandlers } from './consignmentHandlers'
import { known, listDealers, listed, pageSize } from './listDealers'
import { aboutDealer, dealerCollections, dealers, dealerViews } from './tables'

export const handlers = [
  handle(asked.listDealersByRegion, ({ fields, db }) => {
    const whereThere = and(eq(dealers.province, fields.provinces), eq(dealers.city, fields.city))
    return listDealers(db, and(whereThere, whereOfGrade(fields.sctecedState)), fields.pageIndex)
  }),

  handle(asked.countDealersByGrade, async ({ db }) => {
    const counts = await shared(db).select({ grade: dealers.grade, of: count() }).from(dealers).groupBy(dealers.grade)
    // A grade without dealers has no row in the counts and becomes 0. The answer has no grade in
    // it, so the order, first 1 and then 2, tells them apart.
    return [1, 2].map((grade) => ({ typeNum: counts.find((row) => row.grade === grade)?.of ?? 0 }))
  }),

  handle(asked.searchDealers, ({ fields, db }) => {
    // cropNamed comes first, so that a search for 西红柿 finds the dealers who write 番茄.
    const whereFound = holds(cropNamed(fields.content))(aboutDealer)
    // Without a grade the second condition is undefined, which and() leaves out.
    return listDealers(db, and(whereFound, fields.state ? whereOfGrade(fields.state) : undefined), fields.pageIndex)
  }),

  handle(asked.listDealersByTrade, ({ fields, db }) => {
    // Works on bits. Asked for 1, it finds dealers with 1 and 3, as 3 & 1 = 1; asked for 3, it
    // finds only those with 3, as 1 & 3 = 1 and 2 & 3 = 2.
    const trade = wholeNumber(fields.yxtype)
    // Who does both does either.
    const whereDone = sql`${dealers.trade} & ${trade} = ${trade}`
    // countriesId counts from 1, so 3 picks provinces[2].
    const whereThere = eq(dealers.province, provinces[wholeNumber(fields.countriesId) - 1] ?? '')
    // This list counts its pages from 1, unlike the others here, which begin with 0.
    return listDealers(db, and(whereThere, whereDone), fields.pageIndex, 1)
  }),

  handle(asked.getDealer, async ({ fields, user, db }) => {
    const [dealer] = await shared(db)
      .select({
        ...listed,
        companyType: dealers.companyType,
        companyManagement: dealers.scope,
        legalPerson: dealers.legalPerson,
      })
      .from(dealers)
      .where(eq(dealers.id, wholeNumber(fields.id)))
    if (!dealer) return ''
    // Someone without a user has no collection, so the question is skipped and crid becomes '0'.
    const collected = user && (await own(db, user, dealerCollections).find(eq(dealerCollections.dealerId, dealer.id)))
    // crid is the id of the row in the collection, not of the dealer.
    return { ...dealer, crid: String(collected ? collected.id : 0) }
  }),

  handle(asked.markDealer, async ({ fields, user, db }) => {
    const dealerId = wholeNumber(fields.channelId)
    // Asked before anything is written, so an unknown id gets this message and does not fail on
    // the foreign key.
    const isKnown = await shared(db).$count(dealers, eq(dealers.id, dealerId))
    if (!isKnown) throw new Refusal(0, '未找到对应的渠道商信息')
    // The throw carries the new state out as the code of the answer and ends the handler, so
    // collecting a dealer does not count as a view.
    if (fields.type === '2') throw new Outcome(await collect(db, user, dealerId, fields.collect))
    const seenAt = new Date()
    // The key is user, day and dealer. A second view on one day therefore moves seenAt on and adds
    // no row.
    await db
      .insert(dealerViews)
      .values({ userId: user, dealerId, day: dateText(seenAt), seenAt })
      .onConflictDoUpdate({ target: [dealerViews.userId, dealerViews.day, dealerViews.dealerId], set: { seenAt } })
    return ''
  }),

  handle(asked.listCollectedDealers, async ({ fields, user, db }) => ({
    resultMap: await own(db, user, dealerCollections)
      .select(known)
      .innerJoin(dealers, eq(dealers.id, dealerCollections.dealerId))
      .orderBy(desc(dealerCollections.collectedAt), desc(dealerCollections.id))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0)),
  })),

  handle(asked.listViewedDealers, async ({ fields, user, db }) => {
    // Pages count views, not days: a day with twelve views goes on in the next page under the same
    // date.
    const seen = await own(db, user, dealerViews)
      .select({ day: dealerViews.day, dealer: known })
      .innerJoin(dealers, eq(dealers.id, dealerViews.dealerId))
      .orderBy(desc(dealerViews.seenAt), desc(dealerViews.dealerId))
      .limit(pageSize)
      .offset(rowsBefore(fields.pageIndex, pageSize, 0))
    // A Set keeps the order in which values first come, and the rows are sorted by seenAt, so the
    // latest day stands first.
    const days = [...new Set(seen.map(({ day }) => day))]
    return {
      resultMap: days.map((create_date) => ({
        create_date,
        list: seen.filter(({ day }) => day === create_date).map(({ dealer }) => dealer),
      })),
    }
  }),

  ...consignmentHandlers,
]

const whereOfGrade = (grade: string) => eq(dealers.grade, wholeNumber(grade) as asked.Grade)

/** Puts a dealer into the user's collection, or takes them out; gives what holds from then on. */
async function collect(db: Database, user: number, dealerId: number, wanted: string) {
  const collection = own(db, user, dealerCollections)
  const whereThis = eq(dealerCollections.dealerId, dealerId)
  // An explicit wish is taken as it is, so repeating it is harmless. Without one the present state
  // is turned round.
  const isWanted = wanted ? flag(wanted) : !(await collection.count(whereThis))
  if (isWanted) {
    // A dealer who is collected already keeps the old collectedAt, and with it the place in the
    // list.
    await db.insert(dealerCollections).values({ userId: user, dealerId, collectedAt: new Date() }).onConflictDoNothing()
  } else {
    await collection.remove(whereThis)
  }
  return isWanted ? asked.isCollected : asked.isNotCollected
}
