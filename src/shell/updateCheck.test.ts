/*
 * Runs the update check as the app does at launch, with the offered package set in the server's
 * settings and the package's own download answered by the fake network. The last test calls the
 * text and file name helpers directly.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { settings } from '../../server/settings'
import { pass } from '../../tests/harness/clock'
import { eventually, openPhone } from '../../tests/harness/phone'
import { bareOperation } from './operation'
import { checkAppUpdate } from './operations'
import { packageName, progressText } from './updateCheck'

const newPackage = bareOperation<object, Blob>({ server: 'phone', path: '/new.apk' })
const update = { version: 101, note: '新增病害识别', url: '/phone/new.apk' }

// The settings object is shared by the tests, so an offer left in it would show up in the next
// one's launch.
afterEach(() => (settings.appUpdate = undefined))

function watchDownloads() {
  const names: string[] = []
  // Saving a file ends in a click on a link with a download name; the mock records that name in
  // place of the click's effect.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    names.push(this.download)
  })
  return names
}

test('a newer package is offered at launch and, if the user wants it, downloaded', async () => {
  settings.appUpdate = { ...update, force: 0 }
  const downloads = watchDownloads()
  const phone = await openPhone()
  await phone.see('更新提示', '新增病害识别')
  await phone.tap('取消')
  await phone.dontSee('更新提示')

  phone.network.answer(newPackage, () => new Response('the package'))
  // The declined offer has to come back after a restart, since declining stores nothing.
  await phone.restart()
  await phone.tap('确定')
  await eventually(() => expect(downloads).toEqual(['jilan_101.apk']))
  await phone.dontSee('开始下载', '已连接到服务器')
})

test('a package on another site is opened there, and a download that fails is told', async () => {
  settings.appUpdate = { ...update, force: '1' }
  const downloads = watchDownloads()
  const phone = await openPhone()
  phone.network.answer(newPackage, () => new Response('not here', { status: 404 }))
  await phone.tap('确定')
  await phone.see('下载失败')
  await phone.dontSee('更新提示', '开始下载', '已连接到服务器')
  expect(downloads).toEqual([])

  // Another origin than the app's makes the check hand the address to the phone, with no download
  // of its own.
  settings.appUpdate.url = 'https://packages.example/new.apk'
  await phone.restart()
  await phone.tap('确定')
  await eventually(() => expect(phone.handedOn).toEqual(['https://packages.example/new.apk']))
})

test('the launch goes on without a word when there is nothing newer or no answer', async () => {
  const phone = await openPhone()
  // The code is the string '1' here, which the strict comparison with 1 rejects, so the listed
  // package is not offered.
  phone.answers(checkAppUpdate, { code: '1', msg: '', result: { list: [update] } })
  await phone.restart()
  pass(1)
  await expect.poll(() => phone.sent(checkAppUpdate)).toHaveLength(1)
  phone.fails(checkAppUpdate)
  await phone.restart()
  pass(1)
  await expect.poll(() => phone.sent(checkAppUpdate)).toHaveLength(2)
  await phone.see('设备')
  await phone.dontSee('更新提示')
})

test('the download tells how far it is, and its file stays in its folder', () => {
  // Percentages are rounded down: 999 of 1000 gives 99%, so 100% never shows before the end.
  const texts = [0, 370, 999].map((received) => progressText(received, 1000))
  expect(texts).toEqual(['已连接到服务器', '已下载 37%', '已下载 99%'])
  // Both slashes, the space and the two Chinese characters each become "_"; dots may stay, as they
  // lead nowhere without a slash.
  expect(packageName('../../1.0 测试')).toBe('jilan_.._.._1.0___.apk')
})
