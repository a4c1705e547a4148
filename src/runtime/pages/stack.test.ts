import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import { startApp } from '../app'
import * as on from './events'
import { defineHandBack, onHandBack, useHandBack } from './handBack'
import { registerPages } from './registry'
import { currentPage, goBack, openPage, openPages, relaunch, replacePage, switchTab } from './stack'
import { registerTabs } from './tabs'

const happened: string[] = []
const chosenCrop = defineHandBack<{ name: string }>('chooseProduct')
const forgotten = defineHandBack<string>('a name that no page takes')

/** A page that notes what happens to it, and can hand a crop to the page below or take one from above. */
const notingPage = defineComponent(() => {
  const { route, query } = on.usePage()
  const name = route.split('/').at(-1)
  const crop = ref('')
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
  on.onPageUnload(() => {
    note('unload')()
    if (query.choose) handBack({ name: query.choose })
    if (query.choose) expect(handBackNothing('')).toBe(false)
  })
  return () => h('p', `${name} ${crop.value}`)
})

const page = () => Promise.resolve({ default: notingPage })
let arrive: (() => void) | undefined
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
  'crops/unreachable': { page: () => Promise.reject(new Error('no network')) },
})
registerTabs(['tabs/devices', 'tabs/me'].map((route) => ({ text: route, route, icon: '', selectedIcon: '' })))
await startApp(document.body.appendChild(document.createElement('div')), {})

const routes = () => openPages().map(({ route }) => route)
const eventsOf = async (step: () => Promise<unknown>) => {
  happened.length = 0
  await step()
  return happened.join(', ')
}

beforeEach(() => relaunch('/tabs/devices'))

test('each page learns what happens to it, in order', async () => {
  expect(await eventsOf(() => openPage('/crops/list'))).toBe('devices hide, list load, list show, list ready')
  expect(await eventsOf(() => openPage('detail'))).toBe('list hide, detail load, detail show, detail ready')
  expect(await eventsOf(() => goBack())).toBe('detail unload, list show')
  expect(await eventsOf(() => replacePage('detail'))).toBe('list unload, detail load, detail show, detail ready')
  expect(await eventsOf(() => openPage('list'))).toBe('detail hide, list load, list show, list ready')
  expect(await eventsOf(() => goBack(99))).toBe('list unload, detail unload, devices show')
  expect(await eventsOf(() => goBack())).toBe('')
})

test('a page takes what the page above hands back before it shows again', async () => {
  await openPage('/crops/list')
  await openPage('detail', { choose: '番茄' })
  expect(await eventsOf(() => goBack())).toBe('detail unload, list takes 番茄, list show')
  expect(document.body.textContent).toContain('list 番茄')
})

test('the tabs live on while the other one is shown, and close when a page takes their place', async () => {
  await switchTab('/tabs/me')
  await openPage('/crops/list')
  expect(await eventsOf(() => switchTab('/tabs/devices'))).toBe('list unload, devices show')
  expect(await eventsOf(() => switchTab('/tabs/me'))).toBe('devices hide, me show')
  expect(await eventsOf(() => relaunch('/crops/list'))).toBe(
    'me unload, devices unload, list load, list show, list ready',
  )
  expect(await switchTab('/crops/detail')).toBe(false)
  expect(routes()).toEqual(['crops/list'])
})

test('back from a lone page leads to the entry page', async () => {
  await relaunch('/crops/detail')
  await goBack()
  expect(routes()).toEqual(['tabs/devices'])
})

test('a page that is missing or out of reach leaves everything as it was', async () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue()
  expect(await openPage('/crops/List')).toBe(false)
  expect(await openPage('/crops/unreachable')).toBe(false)
  expect(routes()).toEqual(['tabs/devices'])
  expect(warn).toHaveBeenCalledWith('没有这个页面', '/crops/List')
})

test('two quick taps open one page', async () => {
  await Promise.all([openPage('/crops/list'), openPage('/crops/list')])
  expect(routes()).toEqual(['tabs/devices', 'crops/list'])
})

test('a page that arrives late does not cover the one to which the user went meanwhile', async () => {
  const late = openPage('/crops/slow')
  await openPage('/crops/list')
  arrive!()
  await late
  expect(currentPage()?.route).toBe('crops/list')
})

test('the page that the user sees hears of the app going to the background and back', async () => {
  await openPage('/crops/list')
  const hidden = vi.spyOn(document, 'hidden', 'get')
  const turnScreen = (off: boolean) => {
    hidden.mockReturnValue(off)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  expect(await eventsOf(async () => [true, false].forEach(turnScreen))).toBe('list hide, list show')
})
