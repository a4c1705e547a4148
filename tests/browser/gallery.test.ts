// @vitest-environment node
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { afterAll, expect, test } from 'vitest'
import { entries } from '@/components/gallery/entries'
import { servers } from '../harness/servers'
import { serveBuiltApp } from './builtApp'
import { launchChromium, phoneScreen } from './chromium'
import { missing, watchErrors } from './faults'

/**
 * Built and started once, before the tests are registered; all of them share this server and the
 * browser.
 */
const { origin, close } = await serveBuiltApp('tests/browser/gallery', servers)
const browser = await launchChromium()
afterAll(async () => {
  await browser.close()
  await close()
})

/**
 * One page serves all the tests, so each has to begin with a fresh load, and they can't run side
 * by side.
 */
const page = await (await browser.newContext(phoneScreen)).newPage()
const errors = watchErrors(page)

async function show(piece: string) {
  // Addresses that differ only after the # don't load the document anew. The blank page in between
  // forces that, so nothing of the piece before is left.
  await page.goto('about:blank')
  await page.goto(`${origin}/h5/#/gallery?piece=${piece}`)
  await page.getByText('这一页的写法').waitFor()
  await page.waitForLoadState('networkidle')
}

// Reading the errors also empties their list, so a test doesn't report again what an earlier one
// has read.
test.each(entries.map(({ name }) => name))('%s shows itself in the gallery', async (name) => {
  await show(name)
  // Foreign text that brings a script along is refused aloud.
  const unexpected = errors().filter((error) => !error.includes('Executing inline event handler'))
  // Comparing with an empty list makes a failure print the faults themselves.
  expect([...unexpected, ...(await missing(page))]).toEqual([])
})

test('a list goes on until it fills the screen', async () => {
  await show('PagedList')
  await page.getByText('20 号地块').waitFor()
  // Counting doesn't wait, so it comes after the wait for number 20. Together they show that
  // loading went that far and no further.
  expect(await page.getByText('21 号地块').count()).toBe(0)
})

test('a step back closes what lies over a page, and only the next one leaves the page', async () => {
  await show('BottomSheet')
  await page.getByRole('button', { name: '打开' }).tap()
  const sheet = page.getByRole('heading', { name: '选择设备' })
  await sheet.waitFor()
  // The address still names the piece after this step: it was spent on the sheet.
  await page.goBack()
  await sheet.waitFor({ state: 'hidden' })
  expect(page.url()).toContain('piece=BottomSheet')
  await page.goBack()
  await page.waitForURL(/cloudDevice/)
})

test('a finger turns the tabs like pages, and leaves them alone where it scrolls', async () => {
  await show('SwipeTabs')
  const selected = () => page.getByRole('tab', { selected: true }).innerText()
  const devtools = await page.context().newCDPSession(page)
  // Draws a finger from (200, 400) in five steps. For drag(-150, 10) the first move goes to (170,
  // 402) and the last to (50, 410).
  async function drag(x: number, y: number) {
    const touch = (type: 'touchStart' | 'touchMove', part: number) =>
      devtools.send('Input.dispatchTouchEvent', {
        type,
        touchPoints: [{ x: 200 + x * part, y: 400 + y * part }],
      })
    await touch('touchStart', 0)
    for (const part of [0.2, 0.4, 0.6, 0.8, 1]) await touch('touchMove', part)
    await devtools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
  }
  await drag(-150, 10)
  expect(await selected()).toBe('河湾农场')
  // Another swipe the same way must change nothing.
  await drag(-150, 10)
  expect(await selected()).toBe('河湾农场')
  // Mostly upwards, so it counts as scrolling although it also goes 70 px to the right.
  await drag(70, -200)
  expect(await selected()).toBe('河湾农场')
  await drag(150, 0)
  expect(await selected()).toBe('东坡农场')
})

test('the way back leads out of a web page, however far the user went in it', async () => {
  // A small site on a port of its own, whose first page links to a second one.
  const site = createServer((request, response) => {
    response.setHeader('Content-Type', 'text/html;charset=utf-8')
    response.end(request.url === '/' ? '<a href="/next">下一页</a>' : '到了')
  }).listen(0, '127.0.0.1')
  await once(site, 'listening')
  await page.goto('about:blank')
  await page.goto(`${origin}/h5/#/gallery`)
  await page.getByText('WebView', { exact: true }).tap()
  await page.getByLabel('网址').fill(`http://127.0.0.1:${(site.address() as AddressInfo).port}/`)
  await page.getByRole('button', { name: '打开' }).tap()
  const web = page.frameLocator('iframe')
  // Following the link adds a step to the history that the frame shares with the app, so going
  // back a single step would only return to the site's first page.
  await web.getByText('下一页').tap()
  await web.getByText('到了').waitFor()
  await page.getByRole('button', { name: '返回' }).tap()
  await page.getByText('LineChart', { exact: true }).waitFor()
  await page.waitForURL(/gallery$/)
  site.close()
})

test('a picture that the network kept back arrives once the network is there again', async () => {
  await page.route('**/cloud/**', (route) => route.abort())
  await show('PictureRow')
  const picture = page.getByLabel('查看第1张图片').first().locator('img')
  await picture.waitFor({ state: 'hidden' })
  // The block has to go before the event is sent, or a new attempt would fail as well. Lifting it
  // doesn't raise the event by itself.
  await page.unroute('**/cloud/**')
  await page.evaluate(() => window.dispatchEvent(new Event('online')))
  await picture.waitFor({ state: 'visible' })
})

test('text from a server keeps its form and loses what could act', async () => {
  await show('HtmlText')
  // The texts come in document order: first the harmless article, then the one with the attack.
  const [article, attack] = await page.locator('.html').evaluateAll((texts) => texts.map((text) => text.innerHTML))
  expect(article).toMatch(/<b>.*<span style="color.*<img.*<table/s)
  expect(attack).toContain('这一行留在原处')
  // The words of the second text stay, while scripts, handlers and link targets are gone.
  expect(attack).not.toMatch(/script|onerror|href/)
})
