import { resolveObjectURL } from 'node:buffer'
import userEvent from '@testing-library/user-event'
import { computeAccessibleName } from 'dom-accessibility-api'
import { afterEach, expect, vi } from 'vitest'
import { demoUser } from '../../server/demo'
import { loginByPassword } from '@/features/login/operations'
import type { HandedOver } from '@/runtime/pages/link'
import { readLink } from '@/runtime/pages/link'
import type { PageRecord } from '@/runtime/pages/registry'
import { keyIn, type Operation } from '@/shell/operation'
import { bases } from '@/shell/settings'
import { forgetTimers, startClock } from './clock'
import { connect } from './servers'

/** What the app sent, read back from the wire. */
export interface Sent {
  method: string
  path: string
  fields: Record<string, unknown>
  headers: Headers
}

type Account = Pick<typeof demoUser, 'phone' | 'password'>

export interface PhoneSettings {
  /** Where the app opens, such as "/pages/login/login?id=1"; the devices tab otherwise. */
  at?: string
  /** A page of the test's own, on which it places what it looks at; the app opens there. */
  page?: PageRecord['page']
  /** What the page that opened this one gave it. */
  handedOver?: HandedOver
  /** As the demo farmer, or as another user with a number and a password. */
  signedIn?: boolean | Account
  storage?: Record<string, unknown>
  offline?: boolean
  /** What the phone's scanner reads; nothing when the user closes it. */
  scans?: string
}

const scanner = vi.hoisted(() => ({ code: '' }))
vi.mock('@/runtime/phone/scanner', () => ({ scanCode: () => Promise.resolve(scanner.code) }))

type Name = string | RegExp

const controls =
  'button, a, input, textarea, select, [role=button], [role=tab], [role=checkbox], [role=radio], [role=switch], [role=menuitem]'

/** Waits until this holds. A view that opens for the first time has to be loaded, which takes a busy machine a while. */
export const eventually = <Result>(check: () => Result | Promise<Result>) => vi.waitFor(check, { timeout: 60_000 })

/** Switches the phone on and starts the app as a person would find it. */
export async function openPhone(settings: PhoneSettings = {}) {
  const {
    page,
    at = page && '/test',
    handedOver,
    signedIn = false,
    storage = {},
    offline = false,
    scans = '',
  } = settings
  startClock()
  localStorage.clear()
  sessionStorage.clear()
  scanner.code = scans
  const network = new Network()
  if (signedIn) {
    const { uid } = await signIn(network.reach, signedIn === true ? demoUser : signedIn)
    localStorage.setItem('uid', JSON.stringify(uid))
  }
  for (const [key, value] of Object.entries(storage)) localStorage.setItem(key, JSON.stringify(value))
  const opened = at && handedOver && { pages: [{ ...readLink(at), handedOver }] }
  history.replaceState(opened ?? null, '', at ? `#${at}` : '#')
  network.offline = offline
  const phone = new Phone(network, page)
  await phone.restart()
  return phone
}

/** Signs a farmer in on a browser of their own, and gives the reply. */
export async function signIn(reach: ReturnType<typeof connect>, { phone, password }: Account = demoUser) {
  const { server, path, key } = loginByPassword
  const response = await reach(bases[server] + path, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ key, phone, password }),
  })
  return ((await response.json()) as { result: { uid: string } }).result
}

/** What a test answers in place of the servers. It may still ask them. */
type Reply = (askServers: () => Promise<Response>) => Response | Promise<Response>

/** How many apps were closed so far. */
let closedApps = 0

class Network {
  readonly sent: Sent[] = []
  readonly reach = connect()
  offline = false
  /** How many requests have no answer yet. */
  underWay = 0
  private replies = new Map<string, Reply>()

  fetch = async (input: string, init: RequestInit = {}) => {
    // A file that the phone itself holds
    if (input.startsWith('blob:')) return new Response(await resolveObjectURL(input)?.arrayBuffer())
    const closedBefore = closedApps
    const request = await describe(input, init)
    this.sent.push(request)
    if (this.offline) throw new TypeError('Failed to fetch')
    const askServers = () => this.reach(input, init)
    const reply = this.replies.get(nameOf(request.path, keyIn(request.fields))) ?? askServers
    this.underWay++
    try {
      return await reply(askServers)
    } finally {
      this.underWay--
      // An app that was closed meanwhile never gets its answer. It would load its next page from the modules of the new app.
      if (closedApps > closedBefore) await new Promise(() => undefined)
    }
  }

  answer({ server, path, key }: AnyOperation, reply: Reply) {
    this.replies.set(nameOf(bases[server] + path, key), reply)
  }
}

// eslint-disable-next-line @typescript-eslint/no-explicit-any -- any operation can be watched or answered
type AnyOperation = Operation<any, any>

const nameOf = (path: string, key: unknown) => `${path} ${key ?? ''}`

async function describe(input: string, init: RequestInit): Promise<Sent> {
  const address = new URL(input, location.origin)
  const inBody = typeof init.body === 'string' ? (JSON.parse(init.body) as object) : {}
  const inForm = init.body instanceof FormData ? Object.fromEntries(init.body) : {}
  const fields = { ...Object.fromEntries(address.searchParams), ...inBody, ...inForm }
  return { method: init.method ?? 'GET', path: address.pathname, fields, headers: new Headers(init.headers) }
}

export class Phone {
  private hands = userEvent.setup({ advanceTimers: (time) => void (vi.isFakeTimers() && vi.advanceTimersByTime(time)) })

  /** A tester is faster than any thumb, so taps carry a time of their own, in ms. */
  private tappedAt = 0

  /** What the app handed to the phone or to a browser: numbers to dial, addresses to open. */
  readonly handedOn: string[] = []

  constructor(
    readonly network: Network,
    private testPage?: PageRecord['page'],
  ) {}

  /** Closes the app and opens it again, as a reload does: only storage, cookies and the address remain. */
  async restart() {
    closeApp()
    vi.stubGlobal('fetch', this.network.fetch)
    vi.stubGlobal('open', (address: string) => void this.handedOn.push(address))
    document.body.innerHTML = '<div id="app"></div>'
    vi.resetModules()
    const setTime = (event: Event) => Object.defineProperty(event, 'timeStamp', { value: this.tappedAt })
    window.addEventListener('click', setTime, { capture: true })
    const { registerPages } = await import('@/runtime/pages/registry')
    if (this.testPage) registerPages({ test: { page: this.testPage } })
    await import('@/pages')
    await import('@/early')
    const { started } = await import('@/main')
    await started
  }

  /** Taps the button, link or field of this name; where several have it, the one at this place. */
  async tap(name: Name, place = 0) {
    this.tappedAt += 1000
    await this.hands.click(await this.control(name, place))
  }

  /** Taps twice, as a thumb does without meaning it; the second tap hits whatever is there by then. */
  async tapTwice(name: Name, second: Name = name) {
    await this.tap(name)
    this.tappedAt += 150
    await this.hands.click(await this.control(second))
  }

  async type(name: Name, text: string) {
    const field = await this.control(name)
    await this.hands.clear(field)
    if (text) await this.hands.type(field, text)
  }

  /** Picks files in a file field, as the phone's own chooser would; the field itself may be out of reach. */
  async pick(name: Name, ...files: File[]) {
    await userEvent.upload(await this.control(name), files, { pointerEventsCheck: 0 })
  }

  /** Pulls the page down from its top, which refreshes it where it has that. */
  pullDown() {
    drag(200)
  }

  /** Pulls the page up at its bottom, for more of a list. */
  pullUp() {
    drag(-200)
  }

  control(name: Name, place = 0): Promise<HTMLElement> {
    return eventually(() => {
      const found = this.controls(name)[place]
      expect(found, `a control named ${name} among: ${this.controls(/./).map(nameOfControl).join(' | ')}`).toBeTruthy()
      return found!
    })
  }

  controls(name: Name) {
    return [...document.body.querySelectorAll<HTMLElement>(controls)].filter(
      (control) => isVisible(control) && matches(nameOfControl(control), name),
    )
  }

  /** Waits until the text stands on the screen. */
  async see(...texts: Name[]) {
    for (const text of texts) await eventually(() => expect(this.screen()).toMatch(text))
  }

  async dontSee(...texts: Name[]) {
    for (const text of texts) await eventually(() => expect(this.screen()).not.toMatch(text))
  }

  /** Waits until the switch of this name is on, or off. */
  async seeSwitch(name: Name, on: boolean) {
    await eventually(async () =>
      expect((await this.control(name)).getAttribute('aria-checked'), String(name)).toBe(String(on)),
    )
  }

  /** Waits until every request is answered and the app has shown what came of it: from then on, nothing more comes. */
  async rest() {
    await eventually(() => expect(this.network.underWay).toBe(0))
    await vi.advanceTimersByTimeAsync(100)
  }

  /** All visible text, line by line. */
  screen(): string {
    return textOf(document.body)
      .replace(/[ \t]+/g, ' ')
      .replace(/\s*\n\s*/g, '\n')
  }

  /** The route of the page that the user sees, with its query as the address shows it. */
  get page() {
    return decodeURIComponent(location.hash.slice(1))
  }

  async isAt(page: Name) {
    await eventually(() => expect(this.page).toMatch(page))
  }

  stored(key: string): unknown {
    return JSON.parse(localStorage.getItem(key) ?? 'null')
  }

  /** The requests that asked this operation, the oldest first. */
  sent({ server, path, key }: AnyOperation): Sent[] {
    const name = nameOf(bases[server] + path, key)
    return this.network.sent.filter((sent) => nameOf(sent.path, keyIn(sent.fields)) === name)
  }

  /** From now on the operation is answered with this reply. */
  answers(operation: AnyOperation, reply: object, status = 200) {
    this.network.answer(operation, () => Response.json(reply, { status }))
  }

  /** From now on the operation gets no answer. */
  fails(operation: AnyOperation) {
    this.network.answer(operation, () => Promise.reject(new TypeError('Failed to fetch')))
  }

  /** From now on the servers carry the operation out, but their answer gets lost on its way. */
  losesReply(operation: AnyOperation) {
    this.network.answer(operation, async (askServers) => {
      await askServers()
      throw new TypeError('Failed to fetch')
    })
  }

  /** From now on the servers answer the operation again. */
  recovers(operation: AnyOperation) {
    this.network.answer(operation, (askServers) => askServers())
  }
}

/** Moves a finger over the page that the user sees. */
function drag(distance: number) {
  // Without style sheets the window counts as what scrolls, and this one doesn't know how far.
  Object.assign(window, { scrollTop: 0 })
  const page = [...document.querySelectorAll('main')].find(isVisible)!
  const touched = page.querySelector('.van-pull-refresh__track') ?? page
  const touch = (type: string, clientY: number) => {
    const touches = [{ clientX: 0, clientY }]
    touched.dispatchEvent(Object.assign(new Event(type, { bubbles: true }), { touches, changedTouches: touches }))
  }
  touch('touchstart', 300)
  touch('touchmove', 300 + distance)
  touch('touchend', 300 + distance)
}

const nameOfControl = (control: Element) =>
  computeAccessibleName(control).trim() || (control.getAttribute('placeholder') ?? '')
const matches = (text: string, name: Name) => (typeof name === 'string' ? text === name : name.test(text))

function isVisible(element: Element): boolean {
  return !element.closest('[inert], [hidden], [style*="display: none"]')
}

function textOf(node: Node): string {
  if (node instanceof Element && !isVisible(node)) return ''
  if (node.nodeType === Node.TEXT_NODE) return node.textContent ?? ''
  const isInline = node instanceof HTMLElement && ['SPAN', 'B', 'I', 'EM', 'STRONG'].includes(node.tagName)
  const text = [...node.childNodes].map(textOf).join('')
  return isInline ? text : `\n${text}\n`
}

/** An app that is closed hears nothing any more; its listeners would otherwise outlive it in the test's window. */
const listeners: [EventTarget, Parameters<EventTarget['addEventListener']>][] = []
for (const target of [window, document]) {
  const listen = target.addEventListener.bind(target) as EventTarget['addEventListener']
  target.addEventListener = (...details: Parameters<typeof listen>) => {
    listeners.push([target, details])
    listen(...details)
  }
}

function closeApp() {
  closedApps++
  for (const [target, details] of listeners.splice(0)) target.removeEventListener(...details)
  forgetTimers()
  document.body.innerHTML = ''
}

/** When a page or an answer throws, the app and the servers go on, and only what they print tells of it. */
const log = vi.spyOn(console, 'error')

afterEach(() => {
  closeApp()
  vi.useRealTimers()
  vi.unstubAllGlobals()
  const thrown = log.mock.calls.filter(([what]) => /已捕获|应答出错/.test(String(what)))
  log.mockClear()
  expect(thrown).toEqual([])
})
