/*
 * Tests likes and comments by sending requests as a client would, first signing in as the demo
 * farmer or a new stranger. Each test that writes uses a post of its own, so the counts and
 * comments that one leaves behind don't disturb another.
 */
import { expect, test } from 'vitest'
import { askAs, askAsDemoFarmer, newIdempotencyKey, registerStranger } from '../../../tests/harness/farmer'
import { commentOnPost, getPostDetail, setPostLike } from '@/features/experts/operations'
import { ask } from '@/shell/ask'

async function read(infoId: string) {
  const { data } = await ask(getPostDetail, { infoId, typeId: 1 })
  if (!data.result) throw new Error(`There is no post ${infoId}`)
  return data.result
}

test('a post is liked once by each user, whatever total the phone sends', async () => {
  await askAsDemoFarmer()
  const { givesize: before, isornodianzan } = (await read('101')).infoData
  // True means that the user has not liked the post yet; it turns false with the like.
  expect(isornodianzan).toBe(true)

  const like = { id: '101', type: 1, givesize: 999 } as const
  // Both are sent at once, so they compete to store the same like. The total must rise by one and
  // ignore the 999.
  await Promise.all([ask(setPostLike, like), ask(setPostLike, like)])
  expect((await read('101')).infoData).toMatchObject({ givesize: before + 1, isornodianzan: false })

  // With `t` the like is taken back; doing it twice must not lower the total below where it began.
  await ask(setPostLike, { ...like, t: Date.now() })
  await ask(setPostLike, { ...like, t: Date.now() })
  expect((await read('101')).infoData).toMatchObject({ givesize: before, isornodianzan: true })
})

test('a comment that is sent again for want of a reply is stored once', async () => {
  await askAsDemoFarmer()
  const comment = { infoId: '103', comment: '我家也是这样', typeId: 2 } as const
  // Both requests carry the same key, which marks them as one comment. Both must report success,
  // though only one is stored.
  const idempotencyKey = newIdempotencyKey()
  const replies = await Promise.all([
    ask(commentOnPost, comment, idempotencyKey),
    ask(commentOnPost, comment, idempotencyKey),
  ])
  expect(replies.map(({ data }) => data.code)).toEqual([1, 1])

  const { infoData, qvComment } = await read('103')
  expect(infoData.isornocomment).toBe(false)
  expect(qvComment.map(({ commentContent, qvuser }) => [qvuser.username, commentContent])).toEqual([
    ['孙老根', '先把下部老叶打掉，通通风'],
    ['王建国', '我家也是这样'],
  ])
})

test('comments are limited in length and number', async () => {
  // A new user, so that comments from other tests don't count towards the limit.
  await askAs(await registerStranger())
  const write = async (comment: string) =>
    (await ask(commentOnPost, { infoId: '102', comment, typeId: 1 }, newIdempotencyKey())).statusCode
  // One character too many. The five comments accepted below show that this one didn't use up the
  // limit.
  expect(await write('长'.repeat(1001))).toBe(400)
  const statuses: number[] = []
  // Iterating over the text gives six comments of one character each: five pass and the sixth gets
  // 429.
  for (const comment of '一二三四五六') statuses.push(await write(comment))
  expect(statuses).toEqual([200, 200, 200, 200, 200, 429])
})

test('a comment on a post that is gone, or without text, is refused', async () => {
  await askAsDemoFarmer()
  for (const comment of [
    { infoId: '999', comment: '好' },
    { infoId: '101', comment: '' },
  ]) {
    expect((await ask(commentOnPost, { ...comment, typeId: 1 }, newIdempotencyKey())).data.code).toBe(401)
  }
  expect((await ask(getPostDetail, { infoId: '999', typeId: 1 })).data.result).toBe('')
})
