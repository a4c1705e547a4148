import { signAt, thingAt } from './icons'

/** Gives a whole picture as SVG. It runs for each request, not at the start. */
export type Drawing = () => string

/** Which picture name shows what. */
export type Pictures = Record<string, Drawing>

/** Pairs of a light and a dark tone, for tiles and grounds. */
export const tints = {
  teal: ['#2ee0c0', '#12a48a'],
  green: ['#8ddb5a', '#3f9d3a'],
  blue: ['#5cc4ff', '#2b86e8'],
  violet: ['#a99bff', '#6f5be0'],
  orange: ['#ffc05c', '#f5872a'],
  red: ['#ff8f80', '#e5484d'],
  grey: ['#c3cccb', '#8d9897'],
} satisfies Record<string, [light: string, dark: string]>

export type Tint = keyof typeof tints

/** Grounds that are dark enough for white text. */
export const darkTints = {
  teal: ['#127a67', '#0d5648'],
  green: ['#35702f', '#24561f'],
  blue: ['#226bb9', '#184d87'],
} satisfies Record<string, [light: string, dark: string]>

export type DarkTint = keyof typeof darkTints

/** Quiet enough to stand beside a text. */
const quiet = '#7a8582'

export const svg = (width: number, height: number, ...shapes: string[]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes.join('')}</svg>`

/** A ground from light to dark that shapes name as `url(#ground)`. */
export const ground = ([light, dark]: readonly string[], direction = 'x2="1" y2="1"') =>
  `<linearGradient id="ground" ${direction}><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`

/** A thing on nothing. */
export const thing =
  (name: string): Drawing =>
  () =>
    svg(128, 128, thingAt(name, { size: 128 }))

/** A sign on nothing. */
export const sign =
  (name: string, color = quiet): Drawing =>
  () =>
    svg(48, 48, signAt(name, color, { size: 48 }))

/** A white sign on a tinted tile; a corner of 48 makes it round. */
export const tile =
  (name: string, tint: Tint, corner = 26): Drawing =>
  () =>
    svg(96, 96, tileGround(tint, corner), signAt(name, '#fff', { x: 22, y: 22, size: 52 }))

/** A thing on a tinted tile. */
export const thingTile =
  (name: string, tint: Tint): Drawing =>
  () =>
    svg(96, 96, tileGround(tint), thingAt(name, { x: 16, y: 16, size: 64 }))

const tileGround = (tint: Tint, corner = 26) =>
  `${ground(tints[tint])}<rect width="96" height="96" rx="${corner}" fill="url(#ground)"/>`

/** The name of one of the product's lines beside its sign, in white. */
export const wordmark =
  (words: string, name: string): Drawing =>
  () =>
    svg(
      100 + words.length * 64,
      96,
      signAt(name, '#fff', { x: 4, y: 12, size: 72 }),
      `<text x="92" y="70" fill="#fff" font-family="sans-serif" font-size="60" font-weight="600">${words}</text>`,
    )

/** Stands where a list has nothing to show: a thing in a quiet, friendly place, or a sign where it names a colour. */
export const nothingHere =
  (name: string, color?: string): Drawing =>
  () =>
    svg(
      320,
      240,
      '<ellipse cx="160" cy="206" rx="118" ry="16" fill="#e3f1ee"/>',
      '<path fill="#eef8f6" d="M62 126c-8-50 36-92 84-84 26-30 92-14 98 28 40 8 48 66 12 86-22 34-70 30-94 16-30 22-92 8-100-46z"/>',
      leaf(52, 84, -20),
      leaf(262, 58, 30),
      '<circle cx="84" cy="44" r="5" fill="#ffd36b"/><circle cx="250" cy="176" r="6" fill="#9adfd0"/>',
      color ? signAt(name, color, { x: 105, y: 88, size: 110 }) : thingAt(name, { x: 100, y: 84, size: 120 }),
    )

const leaf = (x: number, y: number, angle: number) =>
  `<path transform="translate(${x} ${y}) rotate(${angle})" fill="#9adfd0" d="M0 0c6-14 22-16 30-10-2 14-18 20-30 10z"/>`

/** The ground of a dialog, under a white title; the things lie scattered around what stands on it. */
export const panel =
  (width: number, height: number, tint: DarkTint, ...things: string[]): Drawing =>
  () =>
    svg(
      width,
      height,
      ground(darkTints[tint], 'x2="0" y2="1"'),
      `<rect width="${width}" height="${height}" rx="32" fill="url(#ground)"/>`,
      `<g fill="#fff"><circle cx="${width - 110}" cy="120" r="90" opacity=".1"/><circle cx="110" cy="${height - 120}" r="90" opacity=".08"/></g>`,
      ...things.map((name, index) => thingAt(name, { x: index % 2 ? width - 76 : 24, y: 88 + index * 26, size: 52 })),
    )

/** A thing in a round, pale dish, for rows of pictures that belong together. */
export const dish =
  (name: string, tint: Tint = 'green'): Drawing =>
  () =>
    svg(
      128,
      128,
      `<circle cx="64" cy="64" r="64" fill="${tints[tint][0]}" opacity=".22"/>`,
      thingAt(name, { x: 26, y: 26, size: 76 }),
    )
