import { markRaw, nextTick, shallowReactive, shallowRef, watch, type Component } from 'vue'
import { toast } from '../feedback/toast'
import { closeTopLayer } from './backGesture'
import { emitPageEvent } from './events'
import { followPages, returnToOpener, startHistory, type Address } from './history'
import { forgetKept } from './kept'
import { readLink, writeLink, type HandedOver, type QueryValues, type Target } from './link'
import { isOutdated } from './newerApp'
import { currentPage, livePages, otherTab, stack, type OpenPage } from './openPages'
import { findPage, type PageRecord } from './registry'
import type { Link } from './route'
import { entryPage, isGround, isTab } from './tabs'
import { currentUser, loginRoute } from './visitor'

/** How many pages are still on their way over the network. */
export const pagesUnderWay = shallowRef(0)

/** Opens a page on top of the current one. False when the app has no such page or it can't be loaded. */
export const openPage = (link: Link, values?: QueryValues, handedOver?: HandedOver) =>
  open(link, values, handedOver, (page) => [...stack.value, page])

/** Opens a page in place of the current one. */
export const replacePage = (link: Link, values?: QueryValues, handedOver?: HandedOver) =>
  open(link, values, handedOver, (page) => [...stack.value.slice(0, -1), page])

/** Opens a page and closes all others. */
export const relaunch = (link: Link, values?: QueryValues, handedOver?: HandedOver) =>
  open(link, values, handedOver, (page) => [page])

/** Shows one of the two tabs, and closes what lies over them. */
export async function switchTab(link: Link): Promise<boolean> {
  const { route } = readLink(link, currentPage()?.route)
  if (!isTab(route)) return false
  const living = livePages().find((page) => page.route === route)
  return living ? inTurn(() => settle([living])) : relaunch(link)
}

/** Closes as many pages as are asked for, down to the lowest; from a lone page it leads to the entry page. */
export const goBack = (pages = 1): Promise<boolean> =>
  inTurn(async () => {
    const { length } = stack.value
    if (length > 1) return settle(stack.value.slice(0, Math.max(1, length - pages)))
    if (isGround(currentPage()?.route)) return false
    if (returnToOpener()) return true
    const entry = await standUp(home())
    return entry ? settle([entry]) : refuse(home())
  })

const loginPlace = () => stack.value.findIndex(({ route }) => route === loginRoute())

/** After a login: closes the login page with all that it opened, and shows what lay below it. */
export const leaveLogin = (): Promise<boolean> => {
  const place = loginPlace()
  return place < 0 ? Promise.resolve(false) : goBack(stack.value.length - place)
}

/** Whether the login page lies over a page to which its user wants to come back; over a tab they only wanted to log in. */
export const isLoginAwaited = () => {
  const place = loginPlace()
  return place > 0 && !isTab(stack.value[place - 1]!.route)
}

/** The session has ended: the login page lies over what its user sees, until they are back. */
export const askToLogIn = () =>
  inTurn(async () => {
    if (currentPage()?.user && !currentUser()) await settle(await withLogin(stack.value))
  })

/**
 * Resolves as soon as no login page is open. With `awaited`, only once that user has signed in again: for another one the
 * caller's page is set up anew, so this never resolves.
 */
export async function loginLeft(awaited: string | null) {
  await turn
  if (loginPlace() < 0) return
  await new Promise<void>((resolve) => {
    const stop = watch(stack, () => {
      if (loginPlace() >= 0) return
      stop()
      if (!awaited || awaited === currentUser()) resolve()
    })
  })
}

/** Another user has signed in, or the user signed out: the pages on the screen become theirs. */
export const showToUser = () =>
  inTurn(async () => {
    const page = currentPage()
    if (page && page.user !== currentUser()) await settle(stack.value)
  })

/** Brings the pages back that the browser remembers, or opens the one that its address names. */
export const startPages = () => {
  const first = startHistory(
    (pages) => void inTurn(() => restore(pages)),
    () => closeTopLayer(currentPage()),
  )
  return inTurn(() => restore(first))
}

const home = (): Target => ({ route: entryPage(), query: {} })

async function restore(addresses: Address[]): Promise<boolean> {
  const pages = await Promise.all(addresses.map((address) => findLiving(address) ?? standUp(address)))
  const standing = pages.filter((page) => page !== undefined)
  return settle(standing.length ? standing : [pageFor(addresses.at(-1)!)])
}

const findLiving = ({ id, route }: Address) => livePages().find((page) => page.id === id && page.route === route)

let turns = 0
let turn: Promise<unknown> = Promise.resolve()

/** The stack changes one step at a time, however fast the taps come. */
function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  turns++
  const result = turn.then(step)
  turn = result.catch(() => undefined)
  return result
}

async function open(
  link: string,
  values: QueryValues | undefined,
  handedOver: HandedOver | undefined,
  arrange: (page: OpenPage) => OpenPage[],
) {
  const given = handedOver && { user: currentUser(), ...handedOver }
  const target = { ...readLink(link, currentPage()?.route, values), handedOver: given }
  const turnsBefore = turns
  pagesUnderWay.value++
  const page = await standUp(target).finally(() => pagesUnderWay.value--)
  if (!page) return (await isOutdated()) ? startAnew(arrange(pageFor(target))) : refuse(target)
  // Over a thin network the user may have tapped again meanwhile, or gone elsewhere: then this page isn't wanted any more.
  return turns === turnsBefore ? inTurn(() => settle(arrange(page))) : true
}

/** Loads the app that the servers have now, which then opens these pages. */
async function startAnew(pages: OpenPage[]): Promise<boolean> {
  await followPages(pages)
  location.reload()
  return true
}

function refuse(target: Target): false {
  const exists = Boolean(findPage(target.route))
  if (!exists) console.warn('没有这个页面', decodeURIComponent(writeLink(target)))
  toast(exists ? '网络连接失败，请稍后重试' : '该页面暂未开放')
  return false
}

async function standUp(target: Address): Promise<OpenPage | undefined> {
  const record = findPage(target.route)
  try {
    return record && pageFor(target, (await record.page()).default, record)
  } catch (error) {
    console.warn('页面加载失败', target.route, error)
    return undefined
  }
}

/** Counted on from the time, so that no page gets the number of one that the browser still remembers. */
let lastId = Date.now()

const pageFor = (
  { route, query, handedOver, id = ++lastId }: Address,
  view?: Component,
  record: Partial<PageRecord> = {},
): OpenPage =>
  shallowReactive({
    id,
    route,
    query,
    handedOver,
    window: record,
    view: view && markRaw(view),
    props: record.props ?? {},
    needsUser: record.needsUser ?? false,
    stands: false,
    user: currentUser(),
    title: record.title,
    listeners: {},
    accepts: new Map(),
  })

/**
 * What the user of the phone may see of these pages. A page that needs a user lies under the login page as long as
 * there is none, and is left together with it. A page that was opened for another user is set up anew.
 */
async function admit(pages: OpenPage[]): Promise<OpenPage[]> {
  const top = pages.at(-1)!
  const user = currentUser()
  if (top.needsUser && !user) return isLeavingLogin(pages) ? admit(await withoutPersonal(pages)) : withLogin(pages)
  if (top.user && top.user !== user) return [...pages.slice(0, -1), anew(top)]
  return pages
}

const isLeavingLogin = (pages: OpenPage[]) =>
  currentPage()?.route === loginRoute() && stack.value.at(-2) === pages.at(-1) && !pages.includes(currentPage()!)

async function withoutPersonal(pages: OpenPage[]): Promise<OpenPage[]> {
  const last = pages.findLastIndex(({ needsUser }) => !needsUser)
  return last < 0 ? [(await standUp(home())) ?? pageFor(home())] : pages.slice(0, last + 1)
}

async function withLogin(pages: OpenPage[]): Promise<OpenPage[]> {
  const login = { route: loginRoute()!, query: {} }
  return [...pages, (await standUp(login)) ?? pageFor(login)]
}

const anew = ({ route, query, handedOver, view, window }: OpenPage) =>
  pageFor({ route, query, handedOver }, view, window)

const stoodBefore = new WeakSet<OpenPage>()

/** Makes these the open pages, as far as their user may see them, and tells each page what that means for it. */
async function settle(wanted: OpenPage[]): Promise<boolean> {
  const next = await admit(wanted)
  const before = currentPage()
  const current = next.at(-1)!
  const leftOut = livePages().filter((page) => !next.includes(page))
  const bottom = next[0]!.route
  const parked = leftOut.find(({ route }) => isTab(route) && isTab(bottom) && route !== bottom)
  const closing = leftOut.filter((page) => page !== parked)

  if (before && before !== current && !closing.includes(before)) void emitPageEvent(before, 'hide')
  for (const page of closing.reverse()) {
    void emitPageEvent(page, 'unload')
    forgetKept(page)
  }
  otherTab.value = parked
  stack.value = next
  for (const page of next.slice(Math.max(0, loginPlace()))) {
    page.stands = true
    page.user ??= currentUser()
  }
  await nextTick()

  if (current !== before) void emitPageEvent(current, 'show')
  if (!stoodBefore.has(current)) void emitPageEvent(current, 'ready')
  stoodBefore.add(current)
  await followPages(next)
  return true
}
