/*
 * Takes two photos through the field, with each upload's outcome set beforehand, and follows which
 * names it would save.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { uploadImage } from '../upload/operations'

test('a photo counts once it has arrived, and one that failed is sent again', async () => {
  const phone = await openPhone({ at: '/gallery?piece=PhotoField' })
  async function take(name: string) {
    await phone.tap('添加照片')
    await phone.tap('从相册选择')
    await phone.pick('选择图片', new File(['photo'], name, { type: 'image/jpeg' }))
  }
  phone.answers(uploadImage, { code: 1, msg: '', result: { result: '/first.jpg' } })
  await take('first.jpg')
  await phone.see('已保存的名称：/first.jpg')

  phone.fails(uploadImage)
  await take('second.jpg')
  await phone.see('还不能保存')
  phone.answers(uploadImage, { code: 1, msg: '', result: { result: '/second.jpg' } })
  // This sends the failed photo again without another pick, and only now does its name join the
  // first.
  await phone.tap('重新上传')
  await phone.see('已保存的名称：/first.jpg,/second.jpg')

  // The first photo goes, and the second keeps its name.
  await phone.tap('删除')
  await phone.see('已保存的名称：/second.jpg')
})
