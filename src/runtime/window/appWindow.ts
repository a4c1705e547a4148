/*
 * Holds one shared settings object, which is changed in place, so that its importers see later
 * values too.
 */
import type { WindowSettings } from '../pages/registry'

/** The window that every page inherits. */
export const appWindow: WindowSettings & { title: string; barColor: string } = {
  title: '',
  barColor: '#ffffff',
  background: '#f8f8f8',
}

export const setAppWindow = (settings: Partial<typeof appWindow>) => Object.assign(appWindow, settings)
