// @vitest-environment node
import { Hono } from 'hono'
import type { Page } from 'playwright-core'
import { afterAll, afterEach, beforeEach, expect, test } from 'vitest'
import { serveBuiltApp } from './builtApp'
import { launchChromium, phoneScreen } from './chromium'
import type { TestWindow } from './runtime/main'
import type { Link } from '@/runtime/pages/route'

/**
 * Stands in for a page outside the app: a plain document whose one link leads straight to the list
 * page.
 */
const outside = new Hono()
outside.get('/code', ({ html }) => html('<a href="/h5/#/pages/list/list">留言</a>'))
const { origin, close } = await serveBuiltApp('tests/browser/runtime', outside)
const browser = await launchChromium()
// The browser goes first, so that no page still asks a server that is closing.
afterAll(async () => {
  await browser.close()
  await close()
})

/**
 * The helpers below read this variable when they are called, so they act on the page of the
 * running test.
 */
let page: Page

// A new context starts without storage or history, so no test inherits the pages another one
// opened.
beforeEach(async () => {
  page = await (await browser.newContext(phoneScreen)).newPage()
  await page.goto(`${origin}/h5/`)
  await isOn('home')
})
afterEach(() => page.context().close())

const current = () => page.locator('.page:not(.hidden)')
const tap = (text: string) => current().getByText(text).tap()
/**
 * The brace after the name keeps one name from matching a longer one that begins alike.
 */
const isOn = (name: string) =>
  current()
    .getByRole('heading', { name: new RegExp(`^${name} {`) })
    .waitFor()
const content = () => current().locator('main')
const scrollTo = (top: number) => content().evaluate((element, top) => element.scrollTo(0, top), top)
const scrolled = () => content().evaluate((element) => element.scrollTop)

/** Runs in the browser, on what the test pages leave in their window. */
const inApp = <Result>(use: (app: TestWindow) => Result) =>
  page.evaluate(`(${use})(window)`) as Promise<Awaited<Result>>
/**
 * Functions given to inApp travel as source text, so they can't use variables of the test. From a
 * route such as 'pages/list/list' the middle part, 'list', is kept.
 */
const stack = () => inApp((app) => app.openPages().map(({ route }) => route.split('/')[1]))

/** Moves a finger slowly, as the phone itself reports it. */
async function drag(from: number, to: number) {
  // A trial tap touches nothing but waits until the content stands still and can be reached.
  await content().tap({ trial: true })
  const devtools = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...heights: number[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints: heights.map((y) => ({ x: 200, y })) })
  await touch('touchStart', from)
  // From 200 to 420 the finger reports 222, 244 and so on, 22 px at a time, and ends exactly on
  // 420.
  for (let step = 1; step <= 10; step++) await touch('touchMove', from + ((to - from) * step) / 10)
  await touch('touchEnd')
}

test("the browser's buttons step through the pages, and a reload brings them back", async () => {
  await tap('打开列表')
  await isOn('list')
  await tap('打开透明')
  await isOn('banner')

  await page.goBack()
  await isOn('list')
  await page.goForward()
  // These characters have meanings of their own in a link, so the text comes back whole only if it
  // is encoded and decoded correctly.
  await current().getByText('50% & 番茄#=?+').waitFor()
  await page.reload()
  await current().getByText('50% & 番茄#=?+').waitFor()
  expect(await stack()).toEqual(['home', 'list', 'banner'])

  await current().getByLabel('返回').tap()
  await isOn('list')
  await page.goBack()
  await isOn('home')
})

test('on the lowest page, too, a step back only closes what lies over it', async () => {
  await tap('点了0次')
  // Without void, evaluate would wait for the answer to the question, and the test would stop
  // here.
  await inApp((app) => void app.choose(['番茄', '黄瓜']))
  await page.getByText('番茄').waitFor()
  await page.goBack()
  await page.getByText('番茄').waitFor({ state: 'detached' })
  await isOn('home')

  await tap('打开列表')
  await isOn('list')
  await page.goBack()
  await isOn('home')
})

test('stepping back from a question that closes its page leaves just that page', async () => {
  for (const name of ['list', 'banner']) {
    await tap(name === 'list' ? '打开列表' : '打开透明')
    await isOn(name)
  }
  // The step back closes the question, and its promise then asks for one more step, which closes
  // banner.
  await inApp((app) => void app.choose(['番茄', '黄瓜']).then(() => app.stack.goBack()))
  await page.getByText('黄瓜').waitFor()
  await page.goBack()
  await isOn('list')
  // A step too many would pass list on its way to home, so the stack is compared only after a
  // pause.
  await page.waitForTimeout(300)
  expect(await stack()).toEqual(['home', 'list'])
})

test('a page that was opened by its link has the entry page below it', async () => {
  // From home, the link would change only the part after the #, which loads no new document. The
  // blank page between makes the app start anew.
  await page.goto('about:blank')
  await page.goto(`${origin}/h5/#/pages/list/list`)
  await isOn('list')
  // Safari skips entries that were added without a tap.
  const entries = () => page.evaluate(() => history.length)
  const before = await entries()
  await content().tap()
  // The tap adds exactly one entry, and the steps below use it: the first closes the question, the
  // next reaches home, which was not opened here.
  expect(await entries()).toBe(before + 1)

  await inApp((app) => void app.choose(['番茄', '黄瓜']))
  await page.getByText('番茄').waitFor()
  await page.goBack()
  await page.getByText('番茄').waitFor({ state: 'detached' })
  await isOn('list')
  await page.goBack()
  await isOn('home')
})

test('the way back leads to the page outside the app that linked to it', async () => {
  const link = page.getByRole('link', { name: '留言' })
  await page.goto(`${origin}/code`)
  await link.tap()
  await isOn('list')
  await page.goBack()
  await link.tap()
  await isOn('list')
  await page.reload()
  await isOn('list')
  // The app's own button has to find the way out as well, even after a reload.
  await current().getByLabel('返回').tap()
  await link.waitFor()
})

test('an app that the servers have replaced meanwhile starts anew with the page that was asked for', async () => {
  let isReplaced = true
  // Stays true until the first navigation request and false from then on. Until the app loads
  // itself anew, its files are answered with 404.
  page.on('request', (request) => (isReplaced &&= !request.isNavigationRequest()))
  await page.route('**/assets/**', (route) => (isReplaced ? route.fulfill({ status: 404 }) : route.continue()))
  await inApp((app) => void app.stack.openPage('/pages/late/late' as Link, { id: 7 }))
  // The id was given as the number 7 and is expected back as text.
  await current().getByText('"id": "7"').waitFor()
  expect(await stack()).toEqual(['home', 'late'])
})

test('nothing of what a relaunch closed is left behind the back button', async () => {
  for (const name of ['list', 'banner', 'list']) {
    await tap(name === 'list' ? '打开列表' : '打开透明')
    await isOn(name)
  }
  await inApp((app) => app.stack.relaunch('/pages/banner/banner' as Link))
  // Three pages lay over home before the relaunch. One step back must reach home, not one of those
  // three.
  await page.goBack()
  await isOn('home')
  expect(await stack()).toEqual(['home'])
})

test('pages keep their state and their place under others, and so do the tabs', async () => {
  await tap('点了0次')
  await scrollTo(300)
  await page.getByRole('navigation').getByText('我的').tap()
  await isOn('me')
  // A height other than the 300 of home shows that each page keeps its own.
  await scrollTo(200)
  await inApp((app) => app.stack.openPage('/pages/list/list' as Link))
  await page.goBack()
  await isOn('me')
  expect(await scrolled()).toBe(200)

  await page.getByRole('navigation').getByText('首页').tap()
  await isOn('home')
  expect(await scrolled()).toBe(300)
  expect(await current().getByText('点了1次').count()).toBe(1)
})

test('the second of two quick taps does not reach the page that the first one opened', async () => {
  const button = current().getByText('打开列表')
  await button.tap({ trial: true })
  const { x, y } = (await button.boundingBox())!
  // Taps go to a point, not to the button, so that the second one hits whatever lies there by
  // then.
  await page.touchscreen.tap(x + 20, y + 20)
  await isOn('list')
  await page.touchscreen.tap(x + 20, y + 20)
  await page.waitForTimeout(300)
  expect(await stack()).toEqual(['home', 'list'])
})

test('a pull at the top refreshes, and the end of a page asks for more of it', async () => {
  // Taking the notes out empties the list, so each poll sees only what happened since the last
  // one.
  const happened = () => inApp((app) => app.happened.splice(0))
  await tap('打开列表')
  await isOn('list')
  await drag(200, 420)
  await expect.poll(happened).toEqual(['list refresh'])
  await scrollTo(9999)
  await expect.poll(happened).toEqual(['list bottom'])
  await scrollTo(9999)
  await expect.poll(happened).toEqual(['list bottom'])
})

test('a transparent bar turns opaque as its page is scrolled', async () => {
  await tap('打开透明')
  await isOn('banner')
  const opacity = () =>
    current()
      .getByRole('heading', { name: '透明' })
      .evaluate((bar) => getComputedStyle(bar).opacity)
  expect(await opacity()).toBe('0')
  await scrollTo(75)
  // The style may follow the scrolling a little later, so it is asked for until it fits.
  await expect.poll(opacity).toBe('0.5')
  await scrollTo(500)
  await expect.poll(opacity).toBe('1')
})

test('on a wide screen the app stands in a phone of its own', async () => {
  await page.setViewportSize({ width: 1280, height: 800 })
  // The phone is centred: (1280 - 430) / 2 = 425 px remain on each side.
  expect(await page.locator('.phone').boundingBox()).toEqual({ x: 425, y: 0, width: 430, height: 800 })
})
