import { createRequire } from 'node:module'
import type { IconifyJSON } from '@iconify-json/lucide'
import { dyedThings, ownSigns } from './ownIcons'

/** Where an icon stands in a picture: its top left corner, and its sides' length. */
export interface Place {
  x?: number
  y?: number
  size: number
}

const require = createRequire(import.meta.url)
const sets = new Map<string, IconifyJSON>()

/** The sets are large, so a process reads them only when it first draws. */
function readSet(name: string): IconifyJSON {
  const set = sets.get(name) ?? (require(`@iconify-json/${name}/icons.json`) as IconifyJSON)
  sets.set(name, set)
  return set
}

const strokes = 'fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round" stroke-width="2"'

/** A thing in its own colours, such as "tomato". */
export function thingAt(name: string, place: Place): string {
  const { like = name, dyes = {} } = dyedThings[name] ?? {}
  return iconAt('fluent-emoji-flat', like, place).replace(/#[\da-f]{6}/g, (color) => dyes[color] ?? color)
}

/** A sign in lines of one colour, such as "settings". */
export const signAt = (name: string, color: string, place: Place) =>
  ownSigns[name]
    ? `<svg ${boxOf(place, 24)} color="${color}"><g ${strokes}>${ownSigns[name]}</g></svg>`
    : iconAt('lucide', name, place, color)

function iconAt(setName: string, name: string, place: Place, color = 'none') {
  const set = readSet(setName)
  const icon = set.icons[name]
  if (!icon) throw new Error(`No icon ${name} in ${setName}`)
  return `<svg ${boxOf(place, set.width!)} color="${color}">${icon.body}</svg>`
}

const boxOf = ({ x = 0, y = 0, size }: Place, icon: number) =>
  `x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 ${icon} ${icon}"`
