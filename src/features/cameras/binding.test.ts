/*
 * Binds the two free sample cameras, one reached by a scan and one by a link. The first survives a
 * lost reply, the second is refused for several reasons.
 */
import { expect, test } from 'vitest'
import { sampleCameras } from '../../../server/features/cameras/demo'
import { openPhone } from '../../../tests/harness/phone'
import { bindCamera } from './operations'

const [first, second] = sampleCameras.free

test('a farmer scans a new camera, names it and finds it in the list', async () => {
  const phone = await openPhone({ signedIn: true, scans: first })
  await phone.tap('添加设备')
  await phone.tap(/青瞭/, 1)
  await phone.see('选择监控的作物', first!)
  await phone.tap('点击修改')
  await phone.type(/您的摄像头名称/, '育苗棚')
  await phone.tap('确定')
  await phone.tap('确认绑定')
  await phone.see('请选择监控种类')
  await phone.tap('辣椒')
  // The phone sees a failed connection although the server has bound the camera, so confirming
  // again must end in success and not in "already bound".
  phone.losesReply(bindCamera)
  await phone.tap('确认绑定')
  await phone.see('网络连接失败')
  phone.recovers(bindCamera)
  // It is theirs by now, and gets the name that they think of next.
  await phone.tap('点击修改')
  await phone.type(/您的摄像头名称/, '辣椒育苗棚')
  await phone.tap('确定')
  await phone.tap('确认绑定')
  await phone.see('添加成功')
  await phone.tap(/辣椒育苗棚/)
  await phone.see('辣椒育苗棚', '暂无新的提醒')
})

test('a camera that somebody else has bound meanwhile stays theirs', async () => {
  const phone = await openPhone({
    signedIn: true,
    at: `/pages/wlServices/photoIndex/sxtresult/sxtresult?deviceId=${second}&dpid=`,
  })
  await phone.see(second!)
  await phone.tap('草莓')
  // The first three codes bring an empty `msg`, so the page words them itself; for 3 it shows the
  // server's `msg`, of which `said` is the beginning.
  for (const [code, said, msg = ''] of [
    [902, '设备已被绑定'],
    [107, '找不到对应设备'],
    [0, '添加失败'],
    [3, '操作太频繁', '操作太频繁，请稍后再试'],
  ] as const) {
    phone.answers(bindCamera, { code, msg, result: '' })
    await phone.tap('确认绑定')
    await phone.see(said)
  }
  expect(phone.page).toContain('sxtresult')
})
