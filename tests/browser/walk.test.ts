// @vitest-environment node
import type { Cookie, Page } from 'playwright-core'
import { afterAll, describe, expect, test } from 'vitest'
import { demoUser } from '../../server/demo'
import '@/pages'
import { loginByPassword } from '@/features/login/operations'
import type { HandedOver } from '@/runtime/pages/link'
import { readLink, writeLink } from '@/runtime/pages/link'
import { findPage, registeredRoutes } from '@/runtime/pages/registry'
import { bases } from '@/shell/settings'
import { servers } from '../harness/servers'
import { serveBuiltApp } from './builtApp'
import { launchChromium, phoneScreen } from './chromium'
import { cutOff } from './cutOff'
import { tapAllTwice } from './doubleTaps'
import { missing, watchErrors } from './faults'
import { unreadable } from './readable'

const { origin, close } = await serveBuiltApp('.', servers)
const browser = await launchChromium()
afterAll(async () => {
  await browser.close()
  await close()
})

interface Visitor {
  cookies: Cookie[]
  storage: Record<string, unknown>
}

const guest: Visitor = { cookies: [], storage: {} }

async function signIn(): Promise<Visitor> {
  const context = await browser.newContext()
  const { server, path, key } = loginByPassword
  const { phone, password } = demoUser
  const reply = await context.request.post(origin + bases[server] + path, { data: { key, phone, password } })
  const { uid } = ((await reply.json()) as { result: { uid: string } }).result
  const { cookies } = await context.storageState()
  await context.close()
  return { cookies, storage: { uid } }
}

interface Phone {
  page: Page
  /** Every error since the last question. */
  errors: () => string[]
  /** In a session that no other phone can end. */
  farmer: Visitor
}

/** Idle phones, used again: starting one takes longer than opening a page on it. */
const idle: Phone[] = []

async function withPhone(use: (phone: Phone) => Promise<void>) {
  const taken = idle.pop() ?? (await startPhone())
  await use(taken)
  // One that met a fault may have lost its session.
  idle.push(taken)
}

async function startPhone(): Promise<Phone> {
  const page = await (await browser.newContext(phoneScreen)).newPage()
  return { page, errors: watchErrors(page), farmer: await signIn() }
}

/** Starts the app at a link, as this visitor, and waits until it rests. */
async function open({ page }: Phone, link: string, { cookies, storage }: Visitor, handedOver?: HandedOver) {
  await page.goto(`${origin}/h5/icon-192.png`)
  await page.context().clearCookies()
  await page.context().addCookies(cookies)
  await page.evaluate((storage) => {
    localStorage.clear()
    for (const [key, value] of Object.entries(storage)) localStorage.setItem(key, JSON.stringify(value))
  }, storage)
  if (handedOver) await arriveWith(page, link, handedOver)
  else await page.goto(origin + link)
  await page.locator('#launch').waitFor({ state: 'detached' })
  // A page that plays or counts down never rests, and has shown by then what it has to show.
  await page.waitForLoadState('networkidle', { timeout: 5000 }).catch(() => undefined)
}

/** The page finds what its opener gave it in the browser's entry, and the entry page lies below it. */
async function arriveWith(page: Page, link: string, handedOver: HandedOver) {
  const pages = [{ ...readLink(link.split('#')[1]!), handedOver }]
  await page.evaluate(
    ([state, link]) => {
      history.replaceState(null, '', '/h5/')
      history.pushState(state, '', link)
    },
    [{ pages }, link] as const,
  )
  await page.reload()
}

/** What is still moving or fading in is measured once more. */
async function stillUnreadable(page: Page) {
  const found = await unreadable(page)
  if (!found.length) return found
  await page.waitForTimeout(1500)
  return unreadable(page)
}

const routes = registeredRoutes().filter((route) => route.startsWith('pages/'))

describe.concurrent('every page stands on the demo data', { timeout: 120_000 }, () => {
  test.each(routes)('%s', (route) =>
    withPhone(async (phone) => {
      const { query = {}, handedOver, storage, signedOut } = findPage(route)!.example ?? {}
      const visitor = signedOut ? guest : phone.farmer
      const holding = { ...visitor, storage: { ...visitor.storage, ...storage } }
      const openIt = () => open(phone, `/h5/#${writeLink({ route, query })}`, holding, handedOver)
      await openIt()
      const { page, errors } = phone
      await page.screenshot({ path: `walk/${route.replaceAll('/', '.')}.png`, animations: 'disabled' })
      const faults = [
        ...(await missing(page)),
        ...(await stillUnreadable(page)),
        ...(await cutOff(page)),
        ...errors(),
        ...(await tapAllTwice(page, errors, openIt)),
      ]
      expect(faults).toEqual([])
    }),
  )
})

test('the first tap after a start opens the album, and the photo is recognised', () =>
  withPhone(async (phone) => {
    const { page } = phone
    await open(phone, '/h5/#/pages/photoIndex/photoIndex', { ...guest, storage: { productName: '番茄' } })
    // Outside the tap itself, where Safari opens no chooser, the app asks for one more tap.
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), page.getByText('相册选取').tap()])
    await chooser.setFiles('server/features/recognition/photos/tomato-early-blight.jpg')
    await page.getByText('早疫病', { exact: true }).waitFor()
  }))

test('a vent is opened and a task signed off with the keys alone, by the names of things', () =>
  withPhone(async (phone) => {
    const { page } = phone
    const focused = () => page.locator(':focus')

    /** Goes on with the Tab key to the control of this name, and presses it. */
    async function press(name: string) {
      const said: string[] = []
      while (!said.at(-1)?.includes(name)) {
        if (said.length > 100) throw new Error(`No ${name} among ${said.join('\n')}`)
        await page.keyboard.press('Tab')
        // A page that is just leaving takes the focus along.
        said.push(
          await focused()
            .ariaSnapshot({ timeout: 500 })
            .catch(() => ''),
        )
      }
      await page.keyboard.press('Enter')
    }

    await open(phone, '/h5/#/pages/index/cloudDevice', phone.farmer)
    await press('青庐')
    await press('1号番茄棚')
    await page.getByRole('switch', { name: '通风1' }).waitFor()
    await press('通风1')
    await page.getByRole('dialog', { name: '通风1 设备控制' }).waitFor()
    await press('全开')
    await page.getByRole('switch', { name: '通风1', checked: true }).waitFor()
    // The sheet gives the focus back to what opened it.
    expect(await focused().ariaSnapshot()).toContain('通风1')

    await open(phone, '/h5/#/pages/index/cloudDevice', phone.farmer)
    await press('我的')
    await press('农事服务')
    await press('"服务"')
    await press('种植任务')
    await press('+签做 ')
    await press('直接签做')
    await page.getByRole('status').getByText('签做成功').waitFor()
  }))

test('a shared link opens its page', () =>
  withPhone(async (phone) => {
    await open(phone, '/h5//pages/index/cloudDevice?from=%E7%95%AA%E8%8C%84%26', guest)
    expect(phone.page.url()).toBe(`${origin}/h5/#/pages/index/cloudDevice?from=%E7%95%AA%E8%8C%84%26`)
  }))

test('a link to a page that the app does not have says so', () =>
  withPhone(async (phone) => {
    await open(phone, '/h5/#/pages/no/such', guest)
    await phone.page.getByText('没有找到这个页面').waitFor()
    await phone.page.getByText('回到首页').tap()
    await phone.page.waitForURL(`${origin}/h5/#/pages/index/cloudDevice`)
  }))

test('a web page fills the room below the title bar', () =>
  withPhone(async (phone) => {
    const url = encodeURIComponent(`${origin}/h5/articles/snow`)
    await open(phone, `/h5/#/pages/H5ShareView/h5show/h5show?url=${url}`, guest)
    const bar = (await phone.page.locator('header').boundingBox())!
    const web = (await phone.page.locator('iframe').boundingBox())!
    expect([web.y, web.y + web.height]).toEqual([bar.height, phone.page.viewportSize()!.height])
  }))
