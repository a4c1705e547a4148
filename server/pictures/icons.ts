import { createRequire } from 'node:module'
import type { IconifyJSON } from '@iconify-json/lucide'
import { dyedThings, ownSigns, ownThings } from './ownIcons'

/** Where an icon stands in a picture: its top left corner, and its sides' length. */
interface Place {
  x?: number
  y?: number
  size: number
}

/** A thing in its own colours, such as "tomato". */
export function thingAt(name: string, place: Place): string {
  const { like = name, dyes = {} } = dyedThings[name] ?? {}
  const shapes = ownThings[name] ?? find('fluent-emoji-flat', like)
  return iconAt(
    place,
    32,
    shapes.replace(/#[\da-f]{6}/g, (color) => dyes[color] ?? color),
  )
}

/** A sign in lines of one colour, such as "settings". */
export const signAt = (name: string, color: string, place: Place) =>
  iconAt(place, 24, `<g color="${color}">${ownSigns[name] ?? find('lucide', name)}</g>`)

const iconAt = ({ x = 0, y = 0, size }: Place, grid: number, shapes: string) =>
  `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="0 0 ${grid} ${grid}">${shapes}</svg>`

const require = createRequire(import.meta.url)
const sets = new Map<string, IconifyJSON>()

/** The sets are large, so a process reads them only when it first draws. */
function find(setName: string, name: string): string {
  const set = sets.get(setName) ?? (require(`@iconify-json/${setName}/icons.json`) as IconifyJSON)
  sets.set(setName, set)
  const icon = set.icons[name]
  if (!icon) throw new Error(`No icon ${name} in ${setName}`)
  return icon.body
}
