/*
 * Pairs each forum operation with an example request. Where fixed fields are enough they are given
 * directly; where the request only makes sense in a certain state, a function first writes that
 * state to the database and then returns the fields. These functions act for the demo user and
 * have to match the rules of the handlers, above all the one on payment.
 */
import { eq } from 'drizzle-orm'
import {
  askExpertQuestion,
  commentOnPost,
  deletePost,
  followPoster,
  getExpertProfile,
  getForumHeadImage,
  getPostDetail,
  listCropQuestions,
  listExpertAnswers,
  listExpertCategories,
  listExperts,
  listQuestionFeed,
  listWaitingQuestions,
  setPostLike,
} from '../../../src/features/experts/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { own } from '../../own'
import { sample } from '../../sample'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
import { move } from '../wallet/ledger'
import { experts, postComments, postLikes, posts } from './tables'

/**
 * Posts, comments, likes and experts are listed as whole tables, but of users and profiles only
 * the columns that others see next to a post.
 */
export const published = [posts, postComments, postLikes, experts, users.name, users.headPicture, profiles.farmAddress]

async function paidQuestion(db: Database) {
  // The ref must equal the number of questions asked so far, because demandPayment looks for
  // exactly that. With two questions stored, the payment is booked under '2'.
  const asked = await own(db, demoUser.id, posts).count(eq(posts.kind, 2))
  await move(db, demoUser.id, { kind: 'question', ref: String(asked), text: '专家提问', beans: -5 })
  return {
    askTitle: '番茄叶子发黄是缺什么？',
    content: ' ',
    productId: 29,
    expertId: '101',
    imgSrc: '',
  } as const
}

/** The farmer takes the like back. */
async function likedPost(db: Database) {
  // The primary key allows one like per user and post, so a like that is already there is left
  // alone instead of failing.
  await db.insert(postLikes).values({ postId: 102, userId: demoUser.id }).onConflictDoNothing()
  return { id: '102', type: 1, givesize: 1, t: Date.now() } as const
}

/** Makes the farmer an expert, with a question to answer. */
async function askedAsExpert(db: Database) {
  // An account can belong to one expert only, so this insert needs a demo user who isn't one yet.
  // The returned id then addresses the question to them.
  const [expert] = await db.insert(experts).values({ name: '王建国', userId: demoUser.id }).returning()
  // Another account asks, and the demo user hasn't commented, so the question counts as waiting.
  const question = { kind: 2, authorId: 100012, text: '黄瓜打尖了怎么办？', createdAt: new Date() } as const
  await db.insert(posts).values({ ...question, expertId: expert!.id })
  return {}
}

export const samples = [
  sample(getPostDetail, { infoId: '101', typeId: 1 }),
  sample(setPostLike, likedPost),
  sample(commentOnPost, { infoId: '102', comment: '多谢提醒', typeId: 1 }),
  sample(deletePost, { id: '106' }),
  sample(followPoster, { richApiId: '103', userids: '100012', typeId: 2, types: 1 }),

  sample(listQuestionFeed, { pageIndex: 1, subParam: '西红柿' }),
  sample(listCropQuestions, { prductId: '29', pageIndex: 1 }),
  sample(askExpertQuestion, paidQuestion),

  sample(listExpertCategories, { uid: 1 }),
  sample(listExperts, { pageIndex: 1 }),
  sample(getExpertProfile, { eid: '101' }),
  sample(listExpertAnswers, { userId: String(demoUser.id), pageIndex: 0, expertsid: '101' }),
  sample(listWaitingQuestions, askedAsExpert),
  sample(getForumHeadImage, {}),
]
