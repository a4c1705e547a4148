/*
 * Drives the page stack through the started app and checks which pages are open and what each one
 * hears, in order. Most routes share one component that writes its events into `happened`;
 * `eventsOf` empties that list, runs a step and returns what was noted. The tests also share the
 * variable `user` and the one app that is started before them, so `beforeEach` resets both.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { startApp } from '../app'
import { confirm } from '../feedback/dialog'
import * as on from './events'
import { defineHandBack, onHandBack, useHandBack } from './handBack'
import { defineHandOver, useHandedOver } from './handOver'
import { currentPage, openPages } from './openPages'
import { registerPages } from './registry'
import { linkFrom, type Route } from './route'
import { goBack, leaveLogin, openPage, relaunch, replacePage, showToUser, switchTab } from './stack'
import { registerTabs } from './tabs'
import { registerLogin } from './visitor'

const happened: string[] = []
const chosenCrop = defineHandBack<{ name: string }>('chooseProduct')
/**
 * No page takes this name, so handing it back must return false instead of failing.
 */
const forgotten = defineHandBack<string>('a name that no page takes')

/** A page that notes what happens to it, and can hand a crop to the page below or take one from above. */
const notingPage = defineComponent(() => {
  const { route, query } = on.usePage()
  const name = route.split('/').at(-1)
  const crop = ref('')
  // Gives back a listener and notes nothing itself until that is called. So `note('load')()`
  // writes during setup, which is the page's load.
  const note = (event: string) => () => void happened.push(`${name} ${event}`)

  note('load')()
  on.onPageShow(note('show'))
  on.onPageReady(note('ready'))
  on.onPageHide(note('hide'))
  onHandBack(chosenCrop, ({ name }) => {
    crop.value = name
    note(`takes ${name}`)()
  })
  const handBack = useHandBack(chosenCrop)
  const handBackNothing = useHandBack(forgotten)
  // The crop is handed back during unload, while the page below can still take it before its own
  // show. A page opened without `choose` hands back nothing.
  on.onPageUnload(() => {
    note('unload')()
    if (query.choose) handBack({ name: query.choose })
    if (query.choose) expect(handBackNothing('')).toBe(false)
  })
  return () => h('p', `${name} ${crop.value}`)
})

const page = () => Promise.resolve({ default: notingPage })

const season = defineHandOver<{ year: number }>('season')
/** A page that shows what its record and its opener gave it. */
const givenPage = defineComponent({
  props: { kind: { type: String, required: true } },
  setup: ({ kind }) => {
    const handed = useHandedOver(season)
    return () => h('p', `${kind} ${handed?.year}`)
  },
})
/**
 * null is a guest. `registerLogin` gets a function that reads this, so an assignment changes who
 * is signed in, but the open pages learn of it only at the next step of the stack, such as
 * `showToUser`.
 */
let user: string | null = null
let arrive: (() => void) | undefined
/**
 * Stays on its way until the test calls `arrive`, which exists only once the page has been asked
 * for.
 */
const slowPage = () =>
  new Promise<{ default: typeof notingPage }>((resolve) => {
    arrive = () => resolve({ default: notingPage })
  })

registerPages({
  'tabs/devices': { page },
  'tabs/me': { page },
  'crops/list': { page },
  'crops/detail': { page },
  'crops/slow': { page: slowPage },
  'crops/prices': { page: () => Promise.resolve({ default: givenPage }), props: { kind: '行情' } },
  'my/login': { page },
  'my/fields': { page, needsUser: true },
  'my/harvest': { page, needsUser: true },
  'crops/unreachable': { page: () => Promise.reject(new Error('no network')) },
})
registerTabs(
  ['tabs/devices', 'tabs/me'].map((route) => ({ text: route, route: route as Route, icon: '', selectedIcon: '' })),
)
registerLogin({ route: 'my/login' as Route, user: () => user })
await startApp(document.body.appendChild(document.createElement('div')), {})

const routes = () => openPages().map(({ route }) => route)
const eventsOf = async (step: () => Promise<unknown>) => {
  happened.length = 0
  await step()
  return happened.join(', ')
}

// The user goes first, so that the new devices page is opened for a guest and not for the last
// test's user.
beforeEach(() => {
  user = null
  return relaunch(linkFrom('/tabs/devices'))
})

// The page that gets covered hears "hide" before the new one is set up; one that closes hears
// "unload" instead. "ready" comes once in a page's life, so coming back brings only "show".
test('each page learns what happens to it, in order', async () => {
  expect(await eventsOf(() => openPage(linkFrom('/crops/list')))).toBe('devices hide, list load, list show, list ready')
  expect(await eventsOf(() => openPage(linkFrom('detail')))).toBe('list hide, detail load, detail show, detail ready')
  expect(await eventsOf(() => goBack())).toBe('detail unload, list show')
  expect(await eventsOf(() => replacePage(linkFrom('detail')))).toBe(
    'list unload, detail load, detail show, detail ready',
  )
  expect(await eventsOf(() => openPage(linkFrom('list')))).toBe('detail hide, list load, list show, list ready')
  // Asking for 99 of three pages stops at the lowest. The newest page closes first, and devices,
  // now alone as a tab, has nothing to go back to in the next step.
  expect(await eventsOf(() => goBack(99))).toBe('list unload, detail unload, devices show')
  expect(await eventsOf(() => goBack())).toBe('')
})

test('a page takes what the page above hands back before it shows again', async () => {
  await openPage(linkFrom('/crops/list'))
  await openPage(linkFrom('detail'), { choose: '番茄' })
  expect(await eventsOf(() => goBack())).toBe('detail unload, list takes 番茄, list show')
  expect(document.body.textContent).toContain('list 番茄')
})

test('the tabs live on while the other one is shown, and close when a page takes their place', async () => {
  await switchTab(linkFrom('/tabs/me'))
  await openPage(linkFrom('/crops/list'))
  // The me page stays silent here, as it already heard "hide" when the list covered it. It now
  // waits as the other tab, which is why it shows again without a load.
  expect(await eventsOf(() => switchTab(linkFrom('/tabs/devices')))).toBe('list unload, devices show')
  expect(await eventsOf(() => switchTab(linkFrom('/tabs/me')))).toBe('devices hide, me show')
  // A tab is kept aside only while another tab is at the bottom of the stack. With the list there,
  // both close.
  expect(await eventsOf(() => relaunch(linkFrom('/crops/list')))).toBe(
    'me unload, devices unload, list load, list show, list ready',
  )
  expect(await switchTab(linkFrom('/crops/detail'))).toBe(false)
  expect(routes()).toEqual(['crops/list'])
})

test('a question stands over the page on which it was asked, and over no other', async () => {
  await openPage(linkFrom('/crops/list'))
  void confirm({ text: '要删除吗？' })
  await vi.waitFor(() => expect(document.body.textContent).toContain('要删除吗？'))
  await openPage(linkFrom('detail'))
  expect(document.body.textContent).not.toContain('要删除吗？')
  await goBack()
  expect(document.body.textContent).toContain('要删除吗？')
})

test('back from a lone page leads to the entry page', async () => {
  await relaunch(linkFrom('/crops/detail'))
  await goBack()
  expect(routes()).toEqual(['tabs/devices'])
})

test('a page that is missing or out of reach leaves everything as it was', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  // Routes are matched to the letter, so a capital is enough to miss the page.
  expect(await openPage(linkFrom('/crops/List'))).toBe(false)
  expect(await openPage(linkFrom('/crops/unreachable'))).toBe(false)
  expect(routes()).toEqual(['tabs/devices'])
  expect(warn).toHaveBeenCalledWith('没有这个页面', '/crops/List')
})

// Both taps start loading at the same count of turns. The first to arrive takes a turn, so the
// second finds the count changed and drops its page.
test('two quick taps open one page', async () => {
  await Promise.all([openPage(linkFrom('/crops/list')), openPage(linkFrom('/crops/list'))])
  expect(routes()).toEqual(['tabs/devices', 'crops/list'])
})

test('a page that arrives late does not cover the one to which the user went meanwhile', async () => {
  const late = openPage(linkFrom('/crops/slow'))
  await openPage(linkFrom('/crops/list'))
  arrive!()
  await late
  expect(currentPage()?.route).toBe('crops/list')
})

test('the page that the user sees hears of the app going to the background and back', async () => {
  await openPage(linkFrom('/crops/list'))
  const hidden = vi.spyOn(document, 'hidden', 'get')
  const turnScreen = (off: boolean) => {
    hidden.mockReturnValue(off)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  const putAwayAndBack = async () => {
    ;[true, false].forEach(turnScreen)
    await showToUser()
  }
  expect(await eventsOf(putAwayAndBack)).toBe('list hide, list show')
  // The list was opened for a guest, so user 2 takes it over as it stands. From then on it belongs
  // to 2, and user 3 gets a new one.
  expect(await eventsOf(() => ((user = '2'), putAwayAndBack()))).toBe('list hide, list show')
  expect(await eventsOf(() => ((user = '3'), putAwayAndBack()))).toContain('list unload, list load, list show')
})

test('a page gets what its record says and what its opener hands over', async () => {
  const handed = { year: 2027 }
  const opening = openPage(linkFrom('/crops/prices'), {}, season.with(handed))
  // Changed while the page is still loading: it must show what was handed over at the opening, not
  // the opener's live record.
  handed.year = 0
  await opening
  expect(document.body.textContent).toContain('行情 2027')
  await replacePage(linkFrom('/crops/prices'))
  expect(document.body.textContent).toContain('行情 undefined')
})

test('what was handed to one user is nothing for the next', async () => {
  user = '1'
  await openPage(linkFrom('/crops/prices'), {}, season.with({ year: 2027 }))
  expect(document.body.textContent).toContain('行情 2027')
  user = '2'
  // The page is set up anew with the same hand-over, but that is marked with user 1, so the page
  // finds nothing in it.
  await showToUser()
  expect(document.body.textContent).toContain('行情 undefined')
})

test('a guest gets the login page before a page that needs a user, which loads once there is one', async () => {
  // The fields page is already in the stack below the login page, but it doesn't stand yet, so it
  // hasn't loaded and notes nothing.
  expect(await eventsOf(() => openPage(linkFrom('/my/fields')))).toBe(
    'devices hide, login load, login show, login ready',
  )
  user = '1'
  expect(await eventsOf(() => leaveLogin())).toBe('login unload, fields load, fields show, fields ready')
})

test('leaving the login page without a login closes the pages that need a user', async () => {
  user = '1'
  await showToUser()
  await openPage(linkFrom('/my/fields'))
  await openPage(linkFrom('/my/harvest'))
  user = null
  await showToUser()
  expect(routes()).toEqual(['tabs/devices', 'my/fields', 'my/harvest', 'my/login'])
  // Without a user, going back drops the pages from the top down to the last one that needs none:
  // harvest and fields go, devices remains. That was user 1's, so the guest gets a new one.
  expect(await eventsOf(() => goBack())).toBe(
    'login unload, harvest unload, fields unload, devices unload, devices load, devices show, devices ready',
  )
  // Here no page below the login is open to a guest, so the entry page takes their place.
  await relaunch(linkFrom('/my/fields'))
  await goBack()
  expect(routes()).toEqual(['tabs/devices'])
})

test('after a session has ended its user finds the page as it was, and anybody else a new one', async () => {
  user = '1'
  await openPage(linkFrom('/my/fields'))
  const endAndSignIn = async (next: string) => {
    user = null
    await showToUser()
    user = next
    // Only the way back from the login is noted. User 1 finds the same page, hence no load or
    // ready; for user 2 it is closed and made again.
    return eventsOf(() => leaveLogin())
  }
  expect(await endAndSignIn('1')).toBe('login unload, fields show')
  expect(await endAndSignIn('2')).toBe('login unload, fields unload, fields load, fields show, fields ready')
})
