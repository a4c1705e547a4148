import type { CDPSession, Page, Request } from 'playwright-core'
import { operations } from '../harness/operations'
import { bases } from '@/shell/settings'

/**
 * Taps each control of a page twice in a row, and tells what that did twice or left behind. The phone's back gesture
 * leads back from wherever a control led; where it doesn't, `reopen` does.
 */
export async function tapAllTwice(page: Page, errors: () => string[], reopen: () => Promise<void>): Promise<string[]> {
  const traffic = watchTraffic(page)
  const devtools = await page.context().newCDPSession(page)
  const before = await page.evaluate(lookAround)
  const { names } = await page.evaluate(findControls, '')
  const found: string[] = []
  for (const name of names) {
    if (!(await comeBack())) await reopen()
    const place = await placeOf(name)
    if (!place) continue
    traffic.sent.clear()
    await tapTwice(devtools, place)
    await traffic.rest()
    if (!page.url().includes('/h5/#')) {
      found.push(`two taps on "${name}" leave the app`)
      await reopen()
      continue
    }
    const after = await lookOnceDone()
    const faults = [
      ...errors(),
      ...changesSentTwice([...traffic.sent]),
      ...(before.user === after.user ? [] : ['the session is over']),
      ...(after.depth > before.depth + 1 ? ['two pages are open'] : []),
      ...(after.waits ? ['its indicator stays'] : []),
    ]
    found.push(...faults.map((fault) => `after two taps on "${name}": ${fault}`))
  }
  traffic.stop()
  await devtools.detach()
  return found

  /** On a busy machine an indicator stays for longer, but not for so long. */
  async function lookOnceDone() {
    for (let waits = 0; waits < 100; waits++) {
      const now = await page.evaluate(lookAround)
      if (!now.waits) return now
      await page.waitForTimeout(100)
    }
    return page.evaluate(lookAround)
  }

  /** Nothing where an earlier tap has taken the control away, or something lies over it. */
  async function placeOf(name: string) {
    for (let waits = 0; waits < 10; waits++) {
      const { names, place } = await page.evaluate(findControls, name)
      if (place || !names.includes(name)) return place
      // A page that has just arrived or come back takes no taps yet.
      await page.waitForTimeout(50)
    }
    return undefined
  }

  async function comeBack() {
    for (let steps = 0; steps < 4; steps++) {
      const now = await page.evaluate(lookAround)
      if (now.user !== before.user) return false
      const isHere = now.link === before.link
      if (isHere && now.covers <= before.covers) return true
      if (!isHere && now.depth <= before.depth) return false
      await page.evaluate(() => history.back())
      await traffic.rest()
    }
    return false
  }
}

/** The events say themselves when they happened, so that the second tap is a quick one on a busy machine, too. */
async function tapTwice(devtools: CDPSession, [x, y]: [x: number, y: number]) {
  const now = Date.now() / 1000
  const touch = (type: 'touchStart' | 'touchEnd', seconds: number) =>
    devtools.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchStart' ? [{ x, y }] : [],
      timestamp: now + seconds,
    })
  await Promise.all([
    touch('touchStart', 0),
    touch('touchEnd', 0.04),
    touch('touchStart', 0.12),
    touch('touchEnd', 0.16),
  ])
}

function watchTraffic(page: Page) {
  const sent = new Set<Request>()
  const underWay = new Set<Request>()
  const begin = (request: Request) => {
    sent.add(request)
    underWay.add(request)
  }
  const end = (request: Request) => void underWay.delete(request)
  page.on('request', begin).on('requestfinished', end).on('requestfailed', end)
  return {
    sent,
    /** Until the taps have had their effect, and everything that they asked for has arrived. */
    async rest() {
      await page.waitForTimeout(200)
      for (let waits = 0; underWay.size && waits < 50; waits++) await page.waitForTimeout(100)
    },
    stop: () => page.off('request', begin).off('requestfinished', end).off('requestfailed', end),
  }
}

const nameOf = (path: string, key: number | string = '') => `${path} ${key}`
const changing = new Set(
  operations
    .filter(({ operation }) => operation.changes)
    .map(({ operation: { server, path, key } }) => nameOf(bases[server] + path, key)),
)

function isChange(request: Request): boolean {
  const { pathname, searchParams } = new URL(request.url())
  const inBody = request.postData()?.match(/"key":"?(\w+)/)?.[1]
  return changing.has(nameOf(pathname, searchParams.get('key') ?? inBody))
}

function changesSentTwice(requests: Request[]): string[] {
  const changes = requests
    .filter(isChange)
    .map((request) => `${request.url()} ${request.postData() ?? ''}`.replace(/[?&,]"?t"?[=:]\d+/, ''))
  return changes.filter((change, index) => changes.indexOf(change) < index).map((change) => `sent twice: ${change}`)
}

/** Runs in the browser. */
function lookAround() {
  const count = (selector: string) =>
    [...document.querySelectorAll(selector)].filter((element) => element.checkVisibility({ visibilityProperty: true }))
      .length
  return {
    user: localStorage.getItem('uid'),
    link: location.hash,
    depth: (history.state as { pages?: unknown[] } | null)?.pages?.length ?? 1,
    covers: count('.van-popup, .van-overlay, [role=dialog]'),
    waits: count('.notice .wheel, .waiting, .under-way') > 0,
  }
}

/** Runs in the browser: finds the controls of the page by what each says, and where to tap the wanted one. */
function findControls(wanted: string) {
  const roles = ['button', 'link', 'tab', 'switch', 'checkbox', 'radio'].map((role) => `[role=${role}]`)
  const controls = new Map(
    [...document.querySelectorAll<HTMLElement>(`.page:not(.hidden) :is(button, a, ${roles.join()})`)]
      .filter((control) => control.checkVisibility({ visibilityProperty: true }))
      .map((control) => [control.ariaLabel || control.innerText.trim().replace(/\s+/g, ' '), control]),
  )
  // The first dozen of a long list tell as much as all of it.
  const kinds = new Map<string, number>()
  function isAmongFirst({ className, parentElement }: HTMLElement) {
    const kind = `${parentElement?.className} ${className}`
    kinds.set(kind, (kinds.get(kind) ?? 0) + 1)
    return kinds.get(kind)! <= 12
  }
  // The way back comes last, since it leaves the page.
  const names = [...controls.keys()].filter((name) => name && name !== '返回' && isAmongFirst(controls.get(name)!))
  return { names: [...names, ...(controls.has('返回') ? ['返回'] : [])], place: middleOf(controls.get(wanted)) }

  function middleOf(control?: HTMLElement): [x: number, y: number] | undefined {
    control?.scrollIntoView({ block: 'center', behavior: 'instant' })
    const { x, y, width, height } = control?.getBoundingClientRect() ?? new DOMRect()
    const [middle, center] = [x + width / 2, y + height / 2]
    return control?.contains(document.elementFromPoint(middle, center)) ? [middle, center] : undefined
  }
}
