import { findPage } from './registry'
import type { Route } from './route'

export interface Tab {
  text: string
  route: Route
  icon: string
  selectedIcon: string
}

let tabs: Tab[] = []

/** The tab bar's pages; the first is the page on which the app opens. */
export const registerTabs = (registered: Tab[]) => (tabs = registered)
export const registeredTabs = () => tabs
export const entryPage = () => tabs[0]!.route
export const isTab = (route: string | undefined) => tabs.some((tab) => tab.route === route)

/** Whether nothing of the app lies below this page when it was opened by itself. */
export const isGround = (route = '') => isTab(route) || Boolean(findPage(route)?.forOutsiders)
