import { test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'

test('a record stays when a refresh fails, and can be asked for again when it never came', async () => {
  const phone = await openPhone({ at: '/gallery?piece=RecordView' })
  await phone.see('第 1 次读取', '这台设备不属于您', '还没有绑定基站')
  await phone.tap('网络')
  phone.pullDown()
  await phone.see('网络连接失败，请稍后重试', '第 1 次读取')
  await phone.tap('网络')
  phone.pullDown()
  await phone.see('第 2 次读取')
})
