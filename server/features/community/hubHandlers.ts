/*
 * Answers the community hub with pages of posts, ten at a time. Post kinds 1, 2 and 3 fill the
 * circle, question and supply-and-demand lists, and the same page reader serves the combined hub
 * and the separate lists. The combined answer also carries the experts and the crops whose prices
 * the user follows.
 */
import { and, eq, type SQL } from 'drizzle-orm'
import {
  getCommunityHub,
  listCropOffers,
  listHubCircles,
  listHubQuestions,
  listHubSupplyDemand,
} from '../../../src/features/community/operations'
import type { PostKind } from '../../../src/features/experts/operations'
import { handle } from '../../handler'
import { rowsBefore } from '../../fields'
import type { Database } from '../../database'
import { readPosts, withComments } from '../experts/posts'
import { findProduct } from '../experts/product'
import { readExperts } from '../experts/readExperts'
import { posts } from '../experts/tables'
import { readSubscriptions } from '../market/subscriptions'

const pageSize = 10

async function readPage(db: Database, user: number | null, kind: PostKind, pageIndex: string, which?: SQL) {
  const page = { most: pageSize, after: rowsBefore(pageIndex, pageSize, 1) }
  // Drizzle's `and` leaves out an undefined condition, so without `which` the page draws on the
  // whole kind.
  return withComments(db, await readPosts(db, user, and(eq(posts.kind, kind), which), page))
}

/** A user who follows a price can follow others beside it. */
async function readFollowedCrops(db: Database, user: number | null) {
  const followed = user ? await readSubscriptions(db, user) : []
  const add = { service_name: '添加', service_info_num: '', service_img: '/static/icon/icon_add.png' }
  // Two followed crops give three entries, the add button last; with none followed, or no user,
  // the list stays empty and shows no button.
  return followed.length ? [...followed, add] : []
}

export const hubHandlers = [
  handle(getCommunityHub, async ({ fields: { pageIndex }, user, db }) => ({
    qvcircle: await readPage(db, user, 1, pageIndex),
    qvexPerts: await readExperts(db),
    qvanswer: await readPage(db, user, 2, pageIndex),
    answermysubcirbed: await readFollowedCrops(db, user),
    qvrequirements: await readPage(db, user, 3, pageIndex),
  })),

  handle(listHubCircles, async ({ fields, user, db }) => ({ qvcircle: await readPage(db, user, 1, fields.pageIndex) })),

  handle(listHubQuestions, async ({ fields, user, db }) => ({
    qvanswer: await readPage(db, user, 2, fields.pageIndex),
  })),

  handle(listHubSupplyDemand, async ({ fields, user, db }) => ({
    qvrequirements: await readPage(db, user, 3, fields.pageIndex),
  })),

  handle(listCropOffers, async ({ fields, user, db }) => {
    // Posts hold their crop by name, so the product id has to be turned into a name before the
    // page can be filtered.
    const { name } = await findProduct(db, user, fields.productId)
    return { qvrequirements: await readPage(db, user, 3, fields.pageIndex, eq(posts.crop, name)) }
  }),
]
