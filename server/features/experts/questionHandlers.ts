import { and, eq, isNull, or } from 'drizzle-orm'
import { askExpertQuestion, listCropQuestions, listQuestionFeed } from '../../../src/features/experts/operations'
import { cropNamed } from '../../../src/features/standards/cropNames'
import { pictureNames } from '../../../src/shell/pictures'
import { handle } from '../../handler'
import { rowsBefore, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { admitMessage } from '../../rateLimit'
import { products } from '../standards/tables'
import { holdBalance } from '../wallet/ledger'
import { movements } from '../wallet/tables'
import { readPosts, withComments } from './posts'
import { experts, postComments, posts } from './tables'

const pageSize = 10
const whereQuestion = eq(posts.kind, 2)

export const questionHandlers = [
  handle(listQuestionFeed, async ({ fields, user, db }) => {
    const whereAbout = fields.subParam ? eq(posts.crop, cropNamed(fields.subParam)) : undefined
    const page = { most: pageSize, after: rowsBefore(fields.pageIndex, pageSize, 1) }
    return { qvanswers: { answer_answer: await readPosts(db, user, and(whereQuestion, whereAbout), page) } }
  }),

  handle(listCropQuestions, async ({ fields, user, db }) => {
    const crop = await findProduct(db, user, fields.prductId)
    const found = await readPosts(db, user, and(whereQuestion, eq(posts.crop, crop.name)), { most: 30 })
    return { qvanswer: await withComments(db, found) }
  }),

  handle(askExpertQuestion, async ({ fields, user, form, db }) => {
    const pictures = pictureNames(fields.imgSrc)
    if (pictures.length > 9 || !pictures.every(isUploadName)) throw new Refusal(0, '没有收到照片，请重新上传')
    const { name: crop } = await findProduct(db, user, fields.productId)
    const expertId = fields.expertId === '1' ? null : await findExpert(db, fields.expertId)
    await admitMessage(db, `user ${user}`, fields.askTitle)
    const asked = { text: fields.askTitle, pictures: pictures.join(','), createdAt: new Date() }
    const question = { kind: 2 as const, authorId: user, crop, expertId, ...asked }
    // What somebody has answered stays as it was asked, or their advice would stand under another question.
    if (form.added && (await shared(db).$count(postComments, eq(postComments.postId, form.added))))
      form.added = undefined
    await form.recognise(posts, question)
    if (!form.added) await demandPayment(db, user)
    await form.add(posts, question)
    return ''
  }),
]

/** A crop of the catalogue, or one that this user has added for themselves. */
async function findProduct(db: Database, user: number | null, id: string) {
  const whereTheirs = or(isNull(products.ownerId), eq(products.ownerId, user ?? 0))
  const [product] = await shared(db)
    .select()
    .from(products)
    .where(and(eq(products.id, wholeNumber(id)), whereTheirs))
  if (!product) throw new Refusal(0, '没有找到这个作物')
  return product
}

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
  const ref = String(await own(transaction, user, posts).count(whereQuestion))
  const paid = await own(transaction, user, movements).find(and(eq(movements.kind, 'question'), eq(movements.ref, ref)))
  if (!paid) throw new Refusal(0)
}
