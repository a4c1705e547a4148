/*
 * Checks the question flow through the app's own operations and then looks into the database for
 * what was really stored or charged. The tests send as the demo farmer, and the string given to
 * post or pay becomes the idempotency key, so a different string stands for a separate request.
 * Most payment rules are checked by the returned code, 1 for accepted and 0 for refused. Counts
 * are compared with the state before the test or with the table itself.
 */
import { eq, like } from 'drizzle-orm'
import { beforeEach, expect, test } from 'vitest'
import { askAsDemoFarmer, stayInForm } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { demoUser } from '../../demo'
import { askExpertQuestion, listExpertAnswers, listExperts, listQuestionFeed } from '@/features/experts/operations'
import { ask, fetchResult } from '@/shell/ask'
import { chargeBeans } from '@/shell/operations'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'
import { forgetAttempts } from '../../rateLimit'
import { balances } from '../wallet/tables'
import { postComments, posts } from './tables'

// Attempts are forgotten before each test because asking passes through admitMessage; otherwise
// the messages of one test would count against the next.
beforeEach(async () => {
  await askAsDemoFarmer()
  await forgetAttempts(db, 'message')
})

/**
 * Expert 1 means that no expert was chosen, so the defaults need no expert row. Single fields are
 * overridden in each call.
 */
const question = { askTitle: '叶子发黄', content: ' ', productId: 29, expertId: 1, imgSrc: '' } as const
const post = async (from: string, fields: object = {}) =>
  (await ask(askExpertQuestion, { ...question, ...fields }, idempotencyKeyFor(from))).data.code
const pay = (from: string) => ask(chargeBeans, { businessTag: 'experts_question_add' }, idempotencyKeyFor(from))

test('each question takes one payment, which stays good until the question is there', async () => {
  const beansLeft = async () => (await db.select().from(balances).where(eq(balances.userId, demoUser.id)))[0]!.beans
  const before = await beansLeft()
  expect(await post('unpaid')).toBe(0)

  // Two payments are made with no question in between. The balance at the end shows that together
  // they took only 5 beans.
  await pay('first')
  await pay('again')
  // An unknown crop, an unknown expert and a photo name that isn't accepted are each refused, and
  // none of them may use up the payment.
  for (const refused of [{ productId: 999_999 }, { expertId: '999' }, { imgSrc: 'somebody.jpg' }]) {
    expect(await post('refused', refused)).toBe(0)
  }
  const other = { askTitle: '果子裂了' }
  // Either of the two may win, hence the sorting: one payment admits exactly one question.
  expect((await Promise.all([post('one phone'), post('another', other)])).sort()).toEqual([0, 1])
  expect(await beansLeft()).toBe(before - 5)
})

test('the same question from another page, after a lost reply, is stored once', async () => {
  const asked = { askTitle: '叶子卷了怎么办' }
  const count = () => db.$count(posts, eq(posts.text, asked.askTitle))
  await pay('curled')
  expect(await post('one page', asked)).toBe(1)
  // The key is new but the text is the same, so it is recognised as the stored question and passes
  // without a second payment.
  expect(await post('another page', asked)).toBe(1)
  expect(await count()).toBe(1)
  // What they may have paid for it again is good for the next question.
  await pay('curled again')
  // The repeated question leaves the second payment untouched, which is why the different question
  // after it is accepted without paying.
  expect(await post('another page still', asked)).toBe(1)
  expect(await post('next', { askTitle: '花落了怎么办' })).toBe(1)
})

test('a question can be corrected until it has an answer; then another one takes a payment', async () => {
  const correct = stayInForm()
  // The callback runs after every send, whether it succeeded or failed, so the next send is again
  // made from the same form.
  const send = (askTitle: string) => post('form', { askTitle }).finally(correct)
  await pay('to correct')
  expect(await send('叶子黄了')).toBe(1)
  expect(await send('叶子黄了，是下部的')).toBe(1)
  const [asked] = await db.select().from(posts).where(eq(posts.text, '叶子黄了，是下部的'))
  // A comment by somebody other than the author is what makes keepReactedPost detach the form from
  // this question.
  await db.insert(postComments).values({ postId: asked!.id, authorId: 100011, text: '缺氮', createdAt: new Date() })
  // Different text now counts as a new question, and the one payment is already used.
  expect(await send('哪里有便宜的农药')).toBe(0)
  expect(await send('叶子黄了，是下部的')).toBe(1)
  // The pattern fits both the first and the corrected text, so a count of 1 shows that the
  // correction replaced the row and the repeat added none.
  expect(await db.$count(posts, like(posts.text, '叶子黄了%'))).toBe(1)
})

test('an expert answers a question by commenting on it', async () => {
  const read = async () => {
    const [first] = (await fetchResult(listExpertAnswers, { userId: null, pageIndex: 0, expertsid: '112' }))!
      .answerInfoMap
    return { answers: (await fetchResult(listExperts))!.answerLength, newest: first!.list[0]!.id }
  }
  const { answers } = await read()
  // The comment is dated now, which should bring question 103 to the top of the expert's answers
  // and raise the total by one.
  await db.insert(postComments).values({ postId: 103, authorId: 100033, text: '是叶霉病', createdAt: new Date() })
  expect(await read()).toEqual({ answers: answers + 1, newest: '103' })
})

test('the forum goes back page by page, also for one crop by any of its names', async () => {
  const read = async (pageIndex: number, subParam = '') =>
    (await fetchResult(listQuestionFeed, { pageIndex, subParam }))!.qvanswers.answer_answer || []
  // Seven pages of ten hold up to 70 questions. The set drops repeats, so its size equals the
  // table's count only if no question is skipped or shown twice.
  const all = (await Promise.all([1, 2, 3, 4, 5, 6, 7].map((page) => read(page)))).flat()
  expect(new Set(all.map(({ id }) => id)).size).toBe(await db.$count(posts, eq(posts.kind, 2)))
  // The filter is given another name of the crop, while the posts carry the catalogue's name.
  const tomatoes = await read(1, '西红柿')
  expect(new Set(tomatoes.map(({ type }) => type?.name))).toEqual(new Set(['番茄']))
})
