// @vitest-environment node
import type { Browser } from 'playwright-core'
import { toBuffer } from 'qrcode'
import { afterAll, beforeAll, describe, expect, test } from 'vitest'
import { demoUser } from '../../server/demo'
import { sampleCameras } from '../../server/features/cameras/demo'
import { plantings } from '../../server/features/plantings/tables'
import { db, servers } from '../harness/servers'
import { serveBuiltApp } from './builtApp'
import { phoneScreen } from './chromium'
import { watchErrors } from './faults'
import { launchOldestChromium, runsHere } from './oldestChromium'

// On other machines the whole group is skipped, and its hooks don't run either.
describe.runIf(runsHere)('in Chrome 80', { timeout: 60_000 }, () => {
  let app: Awaited<ReturnType<typeof serveBuiltApp>>
  let browser: Browser
  // Has more time than a test, since it builds the app and may have to download the browser first.
  beforeAll(async () => {
    app = await serveBuiltApp('.', servers)
    browser = await launchOldestChromium()
  }, 120_000)
  afterAll(async () => {
    await browser.close()
    await app.close()
  })

  test('a farmer signs in, looks at the devices, adds one by its code, and plants tomatoes', async () => {
    const page = await (await browser.newContext(phoneScreen)).newPage()
    const errors = watchErrors(page)
    async function tap(name: string | RegExp) {
      // Of two quicker ones, the second would be dropped.
      await page.waitForTimeout(300)
      // Where several buttons match, the last in the document is taken.
      await page.getByRole('button', { name }).last().tap()
    }

    await page.goto(`${app.origin}/h5/#/pages/login/login`)
    await page.getByPlaceholder('手机号').first().fill(demoUser.phone)
    await page.getByPlaceholder('密码').first().fill(demoUser.password)
    // Anchored, because a plain string would also match longer names that contain it.
    await tap(/^登录$/)
    await page.getByText('一号棚番茄').waitFor()
    // It doesn't draw the gaps in a row by itself.
    const [first, second] = await Promise.all(['青瞭', '青庐'].map((name) => page.getByText(name).boundingBox()))
    // The gap runs from the right edge of the first name to the left edge of the second: 20 + 50
    // and 80.4 would give 10.4. It may differ by less than 0.05.
    expect(second!.x - first!.x - first!.width).toBeCloseTo(10.4, 1)

    // The tile adds what the page lists.
    await tap('添加设备')
    await tap('从相册选择')
    // Draws the code of a free sample camera as a picture, so that the app has to read it as it
    // would a photo.
    const buffer = await toBuffer(sampleCameras.free[0]!)
    await page.getByLabel('选择图片').setInputFiles({ name: 'code.png', mimeType: 'image/png', buffer })
    await page.getByText('选择监控的作物').waitFor()

    // What grows there leaves no room for more.
    await db.update(plantings).set({ finishedAt: new Date() })
    await page.goto(`${app.origin}/h5/#/pages/plant/plantWizard/plantWizard`)
    await tap('番茄')
    await tap('2号草莓棚')
    await tap('下一步')
    await tap('番茄，有机，日光温室')
    await tap('下一步')
    await tap('提交')
    await page.getByText('恭喜种植创建成功').waitFor()
    expect(errors()).toEqual([])
  })

  test('an even older browser shows that it is too old', async () => {
    const page = await (await browser.newContext(phoneScreen)).newPage()
    // Runs before the page's own scripts, so they find a browser without this type.
    await page.addInitScript(() => Reflect.deleteProperty(window, 'BigInt64Array'))
    await page.goto(`${app.origin}/h5/`)
    await page.getByText('浏览器太旧了').waitFor()
    await page.waitForLoadState('networkidle')
    // Looks again once the network is quiet, in case something that loaded later replaced the
    // message.
    expect(await page.getByText('浏览器太旧了').isVisible()).toBe(true)
  })
})
