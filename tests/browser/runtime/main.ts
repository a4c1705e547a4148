/*
 * Starts a small app for the browser tests, built from the real runtime. Pages, tabs and window
 * settings are registered first, and startApp then mounts the app on the #app element. The
 * functions and the list that tests reach from outside are put on the window before that.
 */
import { startApp } from '@/runtime/app'
import { choose } from '@/runtime/feedback/dialog'
import { registerPages } from '@/runtime/pages/registry'
import type { Route } from '@/runtime/pages/route'
import { openPages } from '@/runtime/pages/openPages'
import * as stack from '@/runtime/pages/stack'
import { registerTabs } from '@/runtime/pages/tabs'
import { setAppWindow } from '@/runtime/window/appWindow'

/** One page that shows what it was given and notes what happens to it, in every kind of window. */
const page = () => import('./TestPage.vue')

// The first four share one module, which is loaded once. Only late needs another file when it is
// opened, so a test can make that file fail.
registerPages({
  'pages/home/home': { page, navigation: 'custom' },
  'pages/me/me': { page, title: '我的' },
  'pages/list/list': { page, title: '列表', pullDownRefresh: true },
  'pages/banner/banner': { page, title: '透明', titleBar: 'transparent' },
  'pages/late/late': { page: () => import('./latePage') },
})

const icon = 'data:image/svg+xml,<svg xmlns="http://www.w3.org/2000/svg"/>'
registerTabs([
  { text: '首页', route: 'pages/home/home' as Route, icon, selectedIcon: icon },
  { text: '我的', route: 'pages/me/me' as Route, icon, selectedIcon: icon },
])
setAppWindow({ title: '测试', barColor: '#20D3B3' })

/** What the tests reach in this window. */
export interface TestWindow {
  stack: typeof stack
  openPages: typeof openPages
  choose: typeof choose
  happened: string[]
}

Object.assign(window, { stack, openPages, choose, happened: [] })
void startApp(document.getElementById('app')!, {})
