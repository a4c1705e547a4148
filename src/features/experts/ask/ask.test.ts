/*
 * Plays whole visits to the question form on a simulated phone, checking both what the screen says
 * and which requests went out. Shared helpers fill in the text and the crop and pick photos.
 * Publishing takes the beans first and sends the question afterwards, so the tests tell how far an
 * attempt got by whether `chargeBeans` and `askExpertQuestion` were sent.
 */
import { expect, test } from 'vitest'
import { openPhone, type Phone } from '../../../../tests/harness/phone'
import { uploadImage } from '@/components/upload/operations'
import { chargeBeans } from '@/shell/operations'
import { askExpertQuestion } from '../operations'

const form = '/pages/quan/ask'

async function describe(phone: Phone, text: string) {
  await phone.type(/请尽量详细描述/, text)
  await phone.tap(/选择作物/)
  await phone.tap('大白菜')
  // The crop has to stand beside its label before a test goes on; publishing without it is turned
  // down.
  await phone.see(/选择作物\s*大白菜/)
}

async function take(phone: Phone, ...names: string[]) {
  await phone.tap('添加照片')
  await phone.tap('从相册选择')
  // Each file has its own name as content, so two photos differ in their bytes as well.
  await phone.pick('选择图片', ...names.map((name) => new File([name], name, { type: 'image/jpeg' })))
}

const fieldsOf = (phone: Phone) => phone.sent(askExpertQuestion).map(({ fields }) => fields)

test('a farmer asks an expert of their choice and finds the question in the forum', async () => {
  const phone = await openPhone({ at: '/pages/Question/answer/answer', signedIn: true })
  await phone.tap('草莓')
  await phone.tap('提问')
  await phone.tap('发布')
  await phone.see('请输入标题')
  await phone.type(/请尽量详细描述/, '窖里的白菜帮子发黑')
  await phone.tap('发布')
  await phone.see('请选择对应的作物')
  // Neither the missing text nor the missing crop may cost anything: the form is checked before
  // beans are taken.
  expect(phone.sent(chargeBeans)).toEqual([])

  await describe(phone, '窖里的白菜帮子发黑')
  await phone.tap(/求助专家/)
  await phone.tap('蔬菜专家')
  await phone.tap('丁国华')
  await phone.see(/求助专家\s*丁国华/)
  await phone.tap('发布')
  await phone.see('添加成功')
  await phone.isAt('/pages/Question/answer/answer')
  await phone.see(/黄瓜\s*王建国[^]*窖里的白菜帮子发黑/)
  expect(fieldsOf(phone)).toMatchObject([{ expertId: '106', imgSrc: '', askTitle: '窖里的白菜帮子发黑' }])
})

test('a question whose reply got lost is asked and paid once', async () => {
  const phone = await openPhone({
    at: `${form}?mysub=2&id=103&name=${encodeURIComponent('郑&启明#1%')}`,
    signedIn: true,
  })
  await phone.see('郑&启明#1%')
  await describe(phone, '梨树剪口流胶')
  phone.losesReply(askExpertQuestion)
  await phone.tap('发布')
  await phone.see('网络原因,请重新尝试')
  // Nothing is typed again after the restart, so the form must have kept its text and crop by
  // itself.
  await phone.restart()
  phone.recovers(askExpertQuestion)
  await phone.tap('发布')
  await phone.see('添加成功')
  // Publishing was tapped twice, but the second attempt has to go on with the beans taken by the
  // first.
  expect(phone.sent(chargeBeans)).toHaveLength(1)
  await phone.rest()

  const forum = await openPhone({ at: '/pages/Question/answer/answer', signedIn: true })
  await forum.see('梨树剪口流胶')
  expect(forum.screen().match(/梨树剪口流胶/g)).toHaveLength(1)
})

test('a question goes with the photos that got through, and not without any', async () => {
  const phone = await openPhone({ at: form, signedIn: true })
  await describe(phone, '叶子上有斑')
  phone.fails(uploadImage)
  await take(phone, 'one.jpg', 'other.jpg')
  await phone.tap('发布')
  await phone.see('2张照片都没有传上去')
  expect(phone.sent(askExpertQuestion)).toEqual([])

  const name = `/${'0'.repeat(32)}.jpg`
  let uploads = 0
  // `uploads++` gives 0 on the first call, which is answered with a name; later calls get an
  // error. Of the two photos one gets through, so `imgSrc` is that single name.
  phone.network.answer(uploadImage, () =>
    uploads++ ? Response.error() : Response.json({ code: 1, msg: '', result: { result: name } }),
  )
  await phone.tap('发布')
  await phone.see('添加成功，有1张照片没有传上去')
  expect(fieldsOf(phone)).toMatchObject([{ expertId: 1, imgSrc: name }])
})

test('a user with too few beans is offered some, and a guest comes back to the filled form', async () => {
  const phone = await openPhone({ at: form, signedIn: true })
  await describe(phone, '叶子上有斑')
  phone.answers(chargeBeans, { code: 701, msg: '', result: '' })
  await phone.tap('发布')
  await phone.see('您的账户余额不足')
  // A refused charge ends the attempt, so the question must not have been sent.
  expect(phone.sent(askExpertQuestion)).toEqual([])

  const guest = await openPhone({ at: form })
  await describe(guest, '叶子上有斑')
  await guest.tap('发布')
  await guest.isAt('/pages/login/login')
  // The guest goes back without logging in, and the crop chosen before must still be there.
  await guest.tap('返回')
  await guest.see(/选择作物\s*大白菜/)
})
