/*
 * Answers the requests about experts: the whole list, the list by field, one profile, the
 * questions an expert has answered, and a head picture for the forum. There is no table of answers
 * here: `whereByExpert` picks comments whose author is an expert, either one of them or, without
 * an id, any.
 */
import { and, desc, eq, exists, inArray } from 'drizzle-orm'
import { expertFields } from '../../../src/features/experts/expertFields'
import {
  getExpertProfile,
  getForumHeadImage,
  listExpertAnswers,
  listExpertCategories,
  listExperts,
} from '../../../src/features/experts/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { shared } from '../../own'
import { users } from '../../tables'
import { readDays } from './days'
import { readExperts } from './readExperts'
import { experts, postComments, posts } from './tables'

export const expertHandlers = [
  handle(listExperts, async ({ db }) => ({
    qvexPerts_zhuanjia: await readExperts(db),
    answerLength: await shared(db).$count(postComments, whereByExpert(db)),
  })),

  handle(listExpertCategories, async ({ db }) => {
    // Read once and then filtered for each field, so a field without experts still appears, with
    // an empty list.
    const all = await readExperts(db)
    const categoryList = expertFields.map(({ id, name }) => ({
      name,
      product: `/experts/${id}.png`,
      subCategoryList: all.filter(({ expertsfield }) => expertsfield === id),
    }))
    return { categoryList }
  }),

  handle(getExpertProfile, async ({ fields, db }) => {
    const eid = wholeNumber(fields.eid)
    // The listed ids are text, so the number is turned back into text to compare. An unknown id
    // gives an empty string.
    return (await readExperts(db)).find(({ id }) => id === String(eid)) ?? ''
  }),

  handle(listExpertAnswers, async ({ fields, db }) => {
    // The second condition ties the subquery to the row of `posts` in the outer query; without it,
    // one comment by the expert would let every question through.
    const whereTheirs = and(whereByExpert(db, wholeNumber(fields.expertsid)), eq(postComments.postId, posts.id))
    // `exists` gives a question once, however often the expert commented on it, so the pages hold
    // no duplicates.
    const whereAnswered = exists(shared(db).select().from(postComments).where(whereTheirs))
    return { answerInfoMap: await readDays(db, and(eq(posts.kind, 2), whereAnswered), fields.pageIndex) }
  }),

  handle(getForumHeadImage, async ({ db }) => {
    // The head picture of whoever wrote the newest post of kind 1, or an empty string if there is
    // none.
    const [last] = await shared(db)
      .select({ picture: users.headPicture })
      .from(posts)
      .innerJoin(users, eq(users.id, posts.authorId))
      .where(eq(posts.kind, 1))
      .orderBy(desc(posts.createdAt))
      .limit(1)
    return last?.picture ?? ''
  }),
]

/** An expert answers a question by commenting on it. */
const whereByExpert = (db: Database, id?: number) =>
  inArray(
    postComments.authorId,
    shared(db)
      .select({ id: experts.userId })
      .from(experts)
      .where(id === undefined ? undefined : eq(experts.id, id)),
  )
