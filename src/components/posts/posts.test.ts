/*
 * Drives PostFeed on a test phone against the test servers. The tests tap and type as a user
 * would, then compare the screen with the requests sent, the events heard or the list of posts,
 * which the feed changes in place.
 */
import { h, reactive } from 'vue'
import { expect, test } from 'vitest'
import { attempts } from '../../../server/tables'
import { newIdempotencyKey } from '../../../tests/harness/farmer'
import { openPhone } from '../../../tests/harness/phone'
import { db } from '../../../tests/harness/servers'
import { commentOnPost, getPostDetail, setPostLike, type Post } from '@/features/experts/operations'
import { ask } from '@/shell/ask'

/**
 * Both flags start as true, which counts as 1: neither liked nor commented. Without a content of
 * '' the actions are already out.
 */
const makePost = (post: Partial<Post>): Post => ({
  id: '102',
  remarks: '夜里降温到 3 度',
  postTime: '2027-03-08 07:40',
  location: null,
  imgList: [],
  givesize: 0,
  commentsize: 0,
  isornodianzan: true,
  isornocomment: true,
  type: { name: '番茄' },
  qvexperts: { id: '1', expertsname: '周明远' },
  qvuser: { id: '100014', username: '孙老根', userHeadimg: '/sun-laogen.png' },
  ...post,
})

/**
 * The list is reactive, so a comment pushed or removed by the card redraws it, and the test sees
 * the same objects. It needs at least one post, since the first one's remarks show that the feed
 * is up.
 */
async function openFeed(posts: Partial<Post>[], props: object = {}) {
  const heard: string[] = []
  const askList = reactive(posts.map(makePost))
  const phone = await openPhone({
    signedIn: true,
    page: async () => {
      const { default: PostFeed } = await import('./PostFeed.vue')
      const listeners = { onHideAdd: () => heard.push('hideAdd'), onShowAdd: () => heard.push('showAdd') }
      return { default: () => h(PostFeed, { askList, ...props, ...listeners }) }
    },
  })
  await phone.see(askList[0]!.remarks)
  return { phone, heard, askList }
}

test('a like shows at once and reaches the server', async () => {
  const { phone } = await openFeed([{ id: '104', content: '' }], { typenumber: 3 })
  expect(phone.controls(/点赞/)).toEqual([])
  await phone.tap('更多')
  await phone.tap('点赞 0')
  await phone.tap('点赞 1')

  // The time in t differs on each run, so only its presence is compared. The first tap goes from 0
  // to 1 without it; the second takes the like back, from 1 to 0, and sends it.
  const sent = phone.sent(setPostLike).map(({ fields: { t, ...fields } }) => ({ ...fields, isTimed: t !== undefined }))
  const like = { key: '410', uid: '100001', id: '104', type: '3' }
  expect(sent).toEqual([
    { ...like, givesize: '1', isTimed: false },
    { ...like, givesize: '0', isTimed: true },
  ])
})

test('a comment stands under its post, and stays once the server has it', async () => {
  const { phone, heard } = await openFeed([{}, { id: '101', qvuser: null }], { typenumber: 1 })
  await phone.tap('评论', 0)
  await phone.tap('发送')
  await phone.see('请输入评论内容')
  await phone.type('评论内容', '我家苗也没事')
  // The text waits while another post is chosen.
  await phone.tap('更多', 0)
  expect(heard).toEqual(['hideAdd', 'showAdd'])
  await phone.tap('评论', 1)
  await phone.tap('发送')
  // The last text is somebody else's comment. The post began without a comment list, so it can
  // only come from the reading that follows a successful send.
  await phone.see('评论成功', /我 ?:\s*我家苗也没事/, '给我留两筐，周六过去')

  const { data } = await ask(getPostDetail, { infoId: '101', typeId: 1 })
  expect(data.result && data.result.qvComment.at(-1)?.commentContent).toBe('我家苗也没事')
})

// Either way sendComment gives false, and comment() takes its own entry out of the list again. The
// second send types nothing, so it succeeds only if the field kept the text.
test.each([
  ['refused', (phone: Awaited<ReturnType<typeof openPhone>>) => phone.answers(commentOnPost, { code: 401, msg: '' })],
  ['never answered', (phone: Awaited<ReturnType<typeof openPhone>>) => phone.fails(commentOnPost)],
])('a comment that is %s leaves the card again, and its text stays in the field', async (_, breakDown) => {
  const { phone, askList } = await openFeed([{}])
  breakDown(phone)
  await phone.tap('评论')
  await phone.type('评论内容', '注意保温')
  await phone.tap('发送')
  await phone.see('评论提交失败')
  expect(askList[0]!.qvCommentList).toEqual([])
  phone.recovers(commentOnPost)
  await phone.tap('发送')
  await phone.see('评论成功', /我 ?:\s*注意保温/)
})

test('a user who comments too quickly is told to wait', async () => {
  // Their minute begins here, and not with the comments above.
  await db.delete(attempts)
  const { phone } = await openFeed([{}])
  // Five comments use up the minute's allowance, so the sixth, sent from the card, is refused.
  // Each has a new key and so counts as a comment of its own.
  for (let count = 0; count < 5; count++)
    await ask(commentOnPost, { infoId: '102', comment: `第${count}次`, typeId: 1 }, newIdempotencyKey())
  await phone.tap('评论')
  await phone.type('评论内容', '注意保温')
  await phone.tap('发送')
  await phone.see('操作太频繁，请 1 分钟后再试')
})

test('each kind of post has its own labels', async () => {
  const { phone } = await openFeed([{ imgList: ['a.jpg', 'b.jpg'] }], { typenumber: 2 })
  await phone.see('番茄')
  await phone.control('周明远')
  await phone.tap('查看第2张图片')
  await phone.see('2 / 2')

  // Without a typenumber the card names neither crop nor expert, and showImg hides the picture
  // although the post has one.
  const { phone: other } = await openFeed([{ imgList: ['a.jpg'] }], { showImg: false })
  await other.dontSee('番茄', '周明远')
  expect(other.controls(/图片/)).toEqual([])
})
