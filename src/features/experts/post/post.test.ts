/*
 * Opens posts on both pages that can show them and checks the order of comments, who can be
 * followed and what a guest may do. Where something must not happen, the tests look at the
 * recorded requests as well as the screen.
 */
import { expect, test } from 'vitest'
import { openPhone } from '../../../../tests/harness/phone'
import { commentOnPost, followPoster, getPostDetail } from '../operations'

const question = '/pages/Question/answer/answerlist/answerlist'
const post = '/pages/plant/nongyou'

test('a farmer answers a neighbour’s question and follows them', async () => {
  const phone = await openPhone({ at: `${question}?infoId=103&typeId=2`, signedIn: true })
  // The 2 right after the place begins the year of the post's time, which this page shows beside
  // the location.
  await phone.see(/张大勇[^]*潍坊市寿光市2/, '回答（1）', '先把下部老叶打掉')
  await phone.tap('+ 关注')
  await phone.control('+ 已关注')
  await phone.tap('发送')
  await phone.see('请输入评论内容')
  await phone.type('评论内容', '我家用春雷霉素压住了')
  // The comment is typed before the restart and sent after it, so the draft has to survive.
  await phone.restart()
  await phone.tap('发送')
  // The newest answer stands first.
  await phone.see('评论成功', /回答（2）[^]*春雷霉素[^]*(刚刚|秒前)[^]*先把下部老叶打掉/)
  // Success has emptied the field, so another tap asks for text instead of sending the comment
  // twice.
  await phone.tap('发送')
  await phone.see('请输入评论内容')

  await phone.tap('+ 已关注')
  await phone.control('+ 关注')
  // The operation takes the numbers 1 and 2, but the fields are recorded as text.
  expect(phone.sent(followPoster).map(({ fields }) => fields.types)).toEqual(['1', '2'])
})

test('among a user’s own posts it stands as it was written, and only questions can be followed', async () => {
  const phone = await openPhone({ at: `${post}?infoId=101&typeId=1`, signedIn: true })
  await phone.see('潍坊市寿光市', /全部评论[^]*给我留两筐[^]*\d{4}-\d\d-\d\d[^]*这个品种是红颜吧/)
  // A circle post offers no way to follow its author; the question opened next on the same page
  // does.
  expect(phone.controls(/关注/)).toEqual([])
  const other = await openPhone({ at: `${post}?infoId=103&typeId=2`, signedIn: true })
  await other.see('周明远 番茄')
  await other.control('关注')
})

test('a guest reads, and logs in to follow somebody', async () => {
  const phone = await openPhone({ at: `${question}?infoId=103&typeId=2&dataType=2` })
  await phone.see('先把下部老叶打掉')
  await phone.dontSee('小时前')
  await phone.type('评论内容', '注意通风')
  await phone.tap('发送')
  await phone.see('无法提交,未获取到当前用户')
  await phone.tap('+ 关注')
  await phone.isAt('/pages/login/login')
  expect([...phone.sent(commentOnPost), ...phone.sent(followPoster)]).toEqual([])
})

test('a post that is gone, or that no link names, says so', async () => {
  const gone = await openPhone({ at: `${question}?infoId=999&typeId=2` })
  await gone.see('没有找到相应信息.')
  await gone.isAt('/pages/index/cloudDevice')
  // This link has an id but lacks `typeId`, which is enough to stop before any request.
  const unnamed = await openPhone({ at: `${question}?infoId=103` })
  await unnamed.see('错误,请重试')
  expect(unnamed.sent(getPostDetail)).toEqual([])
})
