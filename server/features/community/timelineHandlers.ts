/*
 * Serves the posts that one user has written, grouped into days: a list for each of three kinds,
 * and a summary with the latest of all three. A handler joins author and kind into one condition
 * and hands it with the page to readDays, which reads them. What differs between the answers is
 * the kind and the name under which the days are returned.
 */
import { and, eq } from 'drizzle-orm'
import {
  getUserPostSummary,
  listUserCircles,
  listUserQuestions,
  listUserSupplyDemand,
} from '../../../src/features/community/operations'
import type { PostKind } from '../../../src/features/experts/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { readDays } from '../experts/days'
import { posts } from '../experts/tables'

/**
 * The author is the one named in the request, not the user who asks.
 */
const postsOf = (userId: string, kind: PostKind) => and(eq(posts.authorId, wholeNumber(userId)), eq(posts.kind, kind))

export const timelineHandlers = [
  handle(listUserCircles, async ({ fields, db }) => ({
    circleInfoMap: await readDays(db, postsOf(fields.userId, 1), fields.pageIndex),
  })),

  handle(listUserQuestions, async ({ fields, db }) => ({
    answerInfoMap: await readDays(db, postsOf(fields.userId, 2), fields.pageIndex),
  })),

  handle(listUserSupplyDemand, async ({ fields, db }) => ({
    denmendInfoMap: await readDays(db, postsOf(fields.userId, 3), fields.pageIndex),
  })),

  handle(getUserPostSummary, async ({ fields: { userId, pageIndex }, db }) => {
    // The whole timelines are one tap away.
    const readLatest = (kind: PostKind) => readDays(db, postsOf(userId, kind), pageIndex, 3)
    // The three reads run one after the other, as each await ends before the next property is
    // evaluated.
    return {
      circleDate: { circleInfoMap: await readLatest(1) },
      answerDate: { answerInfoMap: await readLatest(2) },
      demendDate: { denmendInfoMap: await readLatest(3) },
    }
  }),
]
