import { openOverlay } from '@/runtime/feedback/overlay'
import { dateText } from '@/shell/dates'
import { readOptions, type Options } from '../form/options'
import type { Region } from './region'

/**
 * Each asks the user for one thing. It begins with the present value, and gives what they chose, or undefined when
 * they closed it.
 */
export { choosePlace } from '@/runtime/phone/place'

export const chooseRegion = (present?: Region): Promise<Region | undefined> =>
  openOverlay(() => import('./RegionChooser.vue'), { present })

interface DateLimits {
  title?: string
  /** Dates as texts; both can be chosen. */
  earliest?: string
  latest?: string
}

/** A date such as "2027-01-01"; without a present one it begins with today. */
export const chooseDate = (
  present?: string,
  { title = '选择日期', earliest = '2010-01-01', latest = '2049-12-31' }: DateLimits = {},
): Promise<string | undefined> =>
  openOverlay(() => import('./DateChooser.vue'), {
    present: present?.slice(0, 10) || dateText(),
    title,
    earliest,
    latest,
  })

/** A time of day such as "06:30". */
export const chooseTime = (present = '08:00', title = '选择时间'): Promise<string | undefined> =>
  openOverlay(() => import('./TimeChooser.vue'), { present: present.slice(0, 5), title })

/** One of a list, of which each stands for its value. */
export async function chooseOption<Value>(
  title: string,
  options: Options<Value>,
  present?: Value,
): Promise<Value | undefined> {
  const list = readOptions(options)
  const chosen = await openOverlay(() => import('./OptionChooser.vue'), {
    title,
    options: list.map(({ text }) => text),
    present: list.findIndex(({ value }) => value === present),
  })
  return chosen === undefined ? undefined : list[chosen]!.value
}
