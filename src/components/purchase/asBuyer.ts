import { confirm } from '@/runtime/feedback/dialog'
import { asUser } from '@/shell/asUser'
import { beanPrices, type BusinessTag } from '@/shell/operations'

/** `asUser` for what costs beans: a guest who had to log in first is asked once more before they are spent. */
export const asBuyer = (businessTag: BusinessTag, buy: () => unknown) =>
  asUser(async (hasJustLoggedIn) => {
    const text = `这一步要用${beanPrices[businessTag]}农豆，继续吗？`
    if (hasJustLoggedIn && !(await confirm({ title: '登录成功', text, confirmText: '继续' }))) return
    await buy()
  })
