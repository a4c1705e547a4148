/*
 * Opens the bean dialog in the gallery, closes it, and brings it up again from another button with
 * another title, 开通会员.
 */
import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('a tap beside the bean dialog closes it, and it can open again', async () => {
  const phone = await openPhone({ at: '/gallery?piece=BeanPurchaseDialog' })
  await phone.tap('余额不足')
  await phone.see('您的账户余额不足', '您可以通过以下方式来购买农豆')
  await phone.tap('关闭')
  await phone.dontSee('您可以通过以下方式来购买农豆')
  await phone.tap('开通会员')
  await phone.see('开通会员\n您可以通过以下方式来购买农豆')
})
