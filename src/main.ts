import { findRecogniser } from './features/assistant/recognise'
import { endLastSession } from './features/profile/signOut'
import { startApp } from './runtime/app'
import { registerTabs } from './runtime/pages/tabs'
import { registerLogin } from './runtime/pages/visitor'
import { registerRecogniser } from './runtime/phone/hearing'
import { setAppWindow } from './runtime/window/appWindow'
import PageHead from './shell/PageHead.vue'
import { tabs } from './shell/tabs'
import { checkForUpdate } from './shell/updateCheck'
import { $getUid } from './shell/user'
import './shell/theme.css'
import './pages'
// The entry page comes in the same file as the app, not in a second round over a thin network.
import './features/devices/DevicesPage.vue'

declare module 'vue' {
  interface GlobalComponents {
    PageHead: typeof PageHead
  }
}

setAppWindow({ title: '稷岚', barColor: '#20D3B3', background: '#F8F8F8' })
registerTabs(tabs)
registerLogin({ route: 'pages/login/login', user: $getUid })
registerRecogniser(findRecogniser)

if (!CSS.supports('aspect-ratio', '1')) void import('./runtime/older/layout').then((older) => older.drawOlderLayout())

async function start() {
  // Drawn once, with its devices, the first page stands sooner than drawn twice; but it doesn't wait for them for long.
  await Promise.race([window.early?.cameras, new Promise((enough) => setTimeout(enough, 200))])
  await startApp(
    document.getElementById('app')!,
    {
      launch: () => console.log('App 已启动'),
      show: () => console.log('目前处于激活窗口'),
      hide: () => console.log('目前处于隐藏窗口'),
      error: (error) => console.error('**************** 已捕获错误信息 ****************', error),
    },
    { PageHead },
  )
  document.getElementById('launch')?.remove()
  // The processor and the network are there for the first page before anything else.
  setTimeout(() => {
    void checkForUpdate()
    void endLastSession()
  }, 1000)
}

/** Ends with the first page on the screen. An await up here would hold up the pages, which share this file's chunk. */
export const started = start()
