import { openOperation } from '@/shell/operation'

/** An announcement, or an article that helps with the app. */
export interface Notice {
  title: string
  sendDate: string
  /** HTML. */
  content: string
  /** Of what it speaks. */
  product_name: string
}

/** Ten a page, from page 1. */
export const listHelpNotices = openOperation<{ pageIndex: number; title: string }, { myhelp: Notice[] }>({
  server: 'app',
  path: '/personal/api',
  key: '506',
})

/** The newest first, ten a page. */
export const listNotices = openOperation<{ pageIndex: number; title: string }, { qvguild_gongGao: Notice[] }>({
  server: 'app',
  path: '/service/api',
  key: '20505',
})

/** What the devices can do, and how; plain text. */
export const listDeviceHelpTopics = openOperation<object, { firstList: { title: string; content: string }[] }>({
  server: 'iot',
  path: '/control/api',
  key: 1016,
  untimed: true,
})
