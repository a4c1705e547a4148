/*
 * Serves the questions of the forum: the paged feed, the questions on one crop, asking a new one
 * and the list that waits for an expert. The three lists differ only in the condition that they
 * add to whereQuestion before readPosts runs. Asking goes through a fixed order of checks, form
 * handling and payment before the question is stored and the expert is told. The payment is
 * matched by counting the user's earlier questions, so that count must not change between the
 * check and the insert.
 */
import { and, eq, notExists } from 'drizzle-orm'
import {
  askExpertQuestion,
  listCropQuestions,
  listQuestionFeed,
  listWaitingQuestions,
} from '../../../src/features/experts/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { handle } from '../../handler'
import { rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { admitMessage } from '../../rateLimit'
import { holdBalance } from '../wallet/ledger'
import { movements } from '../wallet/tables'
import { tellExpert } from './notify'
import { readPhotos } from './photos'
import { readPosts, withComments } from './posts'
import { findProduct } from './product'
import { keepReactedPost } from './reactions'
import { experts, postComments, posts } from './tables'

const pageSize = 10
const whereQuestion = eq(posts.kind, 2)

export const questionHandlers = [
  handle(listQuestionFeed, async ({ fields, user, db }) => {
    // An undefined condition is left out by and(), so an empty subParam gives the feed of all
    // crops.
    const whereAbout = fields.subParam ? eq(posts.crop, cropNamed(fields.subParam)) : undefined
    const page = { most: pageSize, after: rowsBefore(fields.pageIndex, pageSize, 1) }
    return { qvanswers: { answer_answer: await readPosts(db, user, and(whereQuestion, whereAbout), page) } }
  }),

  handle(listCropQuestions, async ({ fields, user, db }) => {
    // The id is resolved first because posts keep the crop's name, not its id; an unknown crop is
    // refused here.
    const crop = await findProduct(db, user, fields.prductId)
    const found = await readPosts(db, user, and(whereQuestion, eq(posts.crop, crop.name)), { most: 30 })
    return { qvanswer: await withComments(db, found) }
  }),

  handle(askExpertQuestion, async ({ fields, user, client, form, db }) => {
    const { name: crop } = await findProduct(db, user, fields.productId)
    // The id '1' stands for no particular expert and is stored as null; another id must exist.
    const expertId = fields.expertId === '1' ? null : await findExpert(db, fields.expertId)
    await admitMessage(db, client, fields.askTitle)
    const asked = { text: fields.askTitle, pictures: readPhotos(fields.imgSrc), createdAt: new Date() }
    const question = { kind: 2 as const, authorId: user, crop, expertId, ...asked }
    // Has to run before the form is used further, since it may clear form.added. The question then
    // counts as a new one and needs a payment.
    await keepReactedPost(db, form)
    await form.recognise(posts, question)
    // With form.added set, the user is changing a question that is already there, which costs
    // nothing.
    if (!form.added) await demandPayment(db, user)
    await tellExpert(db, await form.add(posts, question))
    return ''
  }),

  handle(listWaitingQuestions, async ({ user, db }) => {
    const expert = await own(db, user, experts).find()
    if (!expert) return []
    // Only this expert's own comment closes a question; it stays on the list when just others have
    // commented.
    const whereAnswered = and(eq(postComments.postId, posts.id), eq(postComments.authorId, user))
    const whereOpen = notExists(shared(db).select().from(postComments).where(whereAnswered))
    return readPosts(db, user, and(whereQuestion, eq(posts.expertId, expert.id), whereOpen), { most: 50 })
  }),
]

async function findExpert(db: Database, id: string) {
  const [expert] = await shared(db)
    .select({ id: experts.id })
    .from(experts)
    .where(eq(experts.id, wholeNumber(id)))
  if (!expert) throw new Refusal(0, '没有找到这位专家')
  return expert.id
}

/** The beans for each question were taken under the number of questions that came before it. */
async function demandPayment(transaction: Database, user: number) {
  // Of two questions at once, one payment admits one.
  await holdBalance(transaction, user)
  // With three questions stored, the payment must carry the ref '3'. Once the new one is stored
  // the count is 4, so the same payment doesn't match again, while a refused attempt leaves it
  // usable.
  const ref = String(await own(transaction, user, posts).count(whereQuestion))
  const paid = await own(transaction, user, movements).find(and(eq(movements.kind, 'question'), eq(movements.ref, ref)))
  if (!paid) throw new Refusal(0)
}
