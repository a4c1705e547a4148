/*
 * Plays through the page of one camera: its video, the crop it watches, its name and its alerts.
 * The first test reaches the page by a tap from the start, the others open its address directly.
 * Failures are forced with `answers` and lifted with `recovers`, so that each retry runs on the
 * same open page.
 */
import { expect, test } from 'vitest'
import { sampleCameras } from '../../../server/features/cameras/demo'
import { pass } from '../../../tests/harness/clock'
import { openPhone } from '../../../tests/harness/phone'
import { getCameraDetail, getCameraStreamUrl, renameCamera, setCameraWatchedCrop } from './operations'

const page = `/pages/wlServices/photoIndex/monitor/monitor?deviceId=${sampleCameras.taken}`

test('a farmer watches a greenhouse, and goes on after ten minutes', async () => {
  const phone = await openPhone({ signedIn: true })
  await phone.tap(/一号棚番茄/)
  await phone.isAt(page)
  // Looks the element up anew on each call, because the page removes the video at the limit and
  // puts another in later.
  const video = () => document.querySelector('video')
  await expect.poll(video).toBeTruthy()
  // The limit is 600 seconds: after 599 the video still plays, and two more make 601, which is
  // past it.
  pass(599)
  expect(video()).toBeTruthy()
  pass(2)
  await phone.see('已观看十分钟')
  await phone.tap('继续播放')
  await expect.poll(video).toBeTruthy()

  phone.answers(getCameraStreamUrl, { code: 0, msg: '', result: '' })
  // The page has its stream address by now, so only a new start makes it ask again and meet the
  // refusal.
  await phone.restart()
  await phone.see('拉流地址获取失败,请重试')
  phone.recovers(getCameraStreamUrl)
  await phone.tap('重新获取')
  await expect.poll(video).toBeTruthy()
})

test('a camera watches the crop that its user chooses, and nothing else unasked', async () => {
  const phone = await openPhone({ signedIn: true, at: page })
  const pressed = async (name: string) => (await phone.control(name)).getAttribute('aria-pressed')
  await phone.tap('防控')
  await phone.see('已暂停')
  expect(await pressed('西红柿')).toBe('true')
  await phone.tap('黄瓜')
  phone.answers(setCameraWatchedCrop, { code: 0, msg: '设备忙', result: '' })
  await phone.tap('确定')
  await phone.see('操作失败，请稍后重试。设备忙')
  phone.recovers(setCameraWatchedCrop)
  await phone.tap('确定')
  await phone.see('保存成功')
  await phone.dontSee('绑定农作物')
  // A new start drops what the page remembers, so the pressed crop below must come from the
  // servers.
  await phone.restart()
  await phone.tap('防控')
  await expect.poll(() => pressed('黄瓜')).toBe('true')
})

test('a camera gets another name only once the servers have it', async () => {
  const phone = await openPhone({ signedIn: true, at: page })
  await phone.tap('修改摄像头名称')
  await phone.type(/您的摄像头名称/, '')
  await phone.tap('确定')
  await phone.see('请输入设备名称')
  expect(phone.sent(renameCamera)).toEqual([])
  // Two spaces aren't empty to the phone, so this name is sent and the refusal ends in the
  // server's own words, unlike the empty name above.
  await phone.type(/您的摄像头名称/, '  ')
  await phone.tap('确定')
  await phone.see('操作失败，请稍后重试。名称不能为空')
  await phone.type(/您的摄像头名称/, '西头番茄棚')
  await phone.tap('确定')
  await phone.see('修改成功', '西头番茄棚')
})

test('what a camera saw is read on its page and in its list', async () => {
  const phone = await openPhone({ signedIn: true, at: page })
  await phone.tap(/^消息 一号棚番茄/)
  await phone.see('消息列表', /\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\n疑似病害 番茄早疫病/)
  await phone.tap('关闭')
  await phone.tap(/消息$/)
  await phone.isAt('/pages/wlServices/photoIndex/monitor/messageList')
  await phone.see(/番茄早疫病/, /番茄灰霉病/)
  await phone.tap(/番茄早疫病/)
  await phone.tap('怎么防治')
  await phone.see('早疫病', '防治方法')
})

test('what never arrived can be asked for again', async () => {
  const phone = await openPhone({ signedIn: true, offline: true, at: page })
  await phone.see('网络连接失败')
  phone.network.offline = false
  // This answer arrives but holds no camera, and so gets another text than the lost connection
  // above.
  phone.answers(getCameraDetail, { code: 1, msg: '', result: '' })
  await phone.tap('重新加载')
  await phone.see('青瞭信息获取失败，请稍后重试。')
})
