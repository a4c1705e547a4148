/*
 * Measures the built app in a slowed-down Chromium against servers filled with demo data. It times
 * how long the first device takes to appear, on the app's page and on a handwritten one, and how
 * long a tap takes to reach the next page, then prints the medians beside their aims. The servers
 * must stand before the browser opens a page, and everything is closed in the reverse order.
 */
import { readFile } from 'node:fs/promises'
import { PGlite } from '@electric-sql/pglite'
import { createServers } from '../../server/app'
import { openPGlite } from '../../server/database'
import { demoUser, fillWithDemoData } from '../../server/demo'
import { policyFor } from '../../server/securityHeaders'
import { loginByPassword } from '../../src/features/login/operations'
import { bases } from '../../src/shell/settings'
import { serveBuiltApp } from '../browser/builtApp'
import { launchChromium, phoneScreen } from '../browser/chromium'
import { scriptSize, tapToNextPage, whenTextStands } from './stopwatches'

/** How many times slower than this machine's the phone's processor is. */
const slowdown = 4
/**
 * An odd number, so the median is one measured value: the sixth of 11 after sorting.
 */
const rounds = 11

const database = await openPGlite(await PGlite.create())
await fillWithDemoData(database.db)
const servers = await createServers(database.db)
const staticPage = await readFile(new URL('static.html', import.meta.url), 'utf8')
servers.get('/static', (request) => request.html(staticPage, 200, { 'Content-Security-Policy': policyFor(staticPage) }))
const { origin, close } = await serveBuiltApp('.', servers)
const browser = await launchChromium()

/** The demo farmer's phone, on which no file of the app has arrived yet. */
async function newPhone() {
  const context = await browser.newContext(phoneScreen)
  const { server, path, key } = loginByPassword
  const { phone, password, id } = demoUser
  // The context's requests share its cookies with its pages, so this login holds for the page
  // opened below.
  await context.request.post(origin + bases[server] + path, { data: { key, phone, password } })
  // The stopwatches come with calls of this helper, which their compiler adds.
  await context.addInitScript('globalThis.__name = (named) => named')
  // Runs before the page's own scripts, so the app finds the user's id at its first read.
  await context.addInitScript((uid) => localStorage.setItem('uid', JSON.stringify(uid)), String(id))
  const page = await context.newPage()
  await (await context.newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate: slowdown })
  return page
}

async function firstDevice(link: string) {
  const page = await newPhone()
  // Returns once the document begins to arrive; waiting for the load event could let the text
  // appear before the stopwatch looks for it.
  await page.goto(origin + link, { waitUntil: 'commit' })
  const time = await page.evaluate(whenTextStands, '一号棚番茄')
  // Scripts that load after the text count towards the size too.
  await page.waitForLoadState('networkidle')
  const script = await page.evaluate(scriptSize)
  await page.context().close()
  return { time, script }
}

async function taps() {
  const page = await newPhone()
  await page.goto(`${origin}/h5/`)
  await page.getByText('青庐').tap()
  const times = []
  for (let round = 0; round < rounds; round++) {
    const greenhouse = page.getByText('1号番茄棚').first()
    // A trial waits until the element can be tapped but doesn't tap, which keeps that wait out of
    // the measured time.
    await greenhouse.tap({ trial: true })
    // Not awaited yet: the stopwatch has to be running before the tap, and it ends only because of
    // it.
    const time = page.evaluate(tapToNextPage)
    await greenhouse.tap()
    times.push(await time)
    await page.waitForLoadState('networkidle')
    await page.goBack()
  }
  return times
}

const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)]!

const ours = []
const byHand = []
// The two pages take turns, so a machine that slows down midway affects both medians alike.
for (let round = 0; round < rounds; round++) {
  ours.push(await firstDevice('/h5/'))
  byHand.push(await firstDevice('/static'))
}
const time = median(ours.map(({ time }) => time))
const timeByHand = median(byHand.map(({ time }) => time))
const script = ours[0]!.script / 1000

console.log(`
first device on the devices tab   ${time.toFixed()} ms; on a page written by hand ${timeByHand.toFixed()} ms: ${(time / timeByHand).toFixed(1)} times (aim: 1.7)
script that it loads              ${script.toFixed()} kB compressed (aim: 120)
from a tap to the next page       ${median(await taps()).toFixed()} ms (aim: 100)`)

await browser.close()
await close()
await database.close()
