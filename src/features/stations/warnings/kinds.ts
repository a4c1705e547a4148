import type { FieldWarningSetting } from '../operations'
import { readingKinds, type Reading } from '../readings'

const readings = Object.keys(readingKinds) as Reading[]

/** The reading of which a setting warns, with its unit. */
export function readingOf({ warning_settings_name: name }: FieldWarningSetting) {
  const reading = readings.find((reading) => `${readingKinds[reading].name}提醒` === name)
  return { icon: `stations/${reading ?? 'awd'}.png`, unit: reading ? readingKinds[reading].unit : '' }
}

export const directions = ['高于', '低于']
