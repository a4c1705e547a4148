import { pageBelow, type OpenPage } from '../pages/openPages'
import { appWindow } from './appWindow'

/** A page without a colour of its own goes on with that of the page that opened it, so that one task has one colour. */
export function barColorOf(page: OpenPage): string {
  const { barColor } = page.window
  if (barColor) return barColor
  const below = pageBelow(page)
  return below && below.window.navigation !== 'custom' ? barColorOf(below) : appWindow.barColor
}
