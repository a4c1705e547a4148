import { darkTints, ground, svg, tints, type DarkTint, type Drawing, type Tint } from './drawings'
import { plantOf, type Plant, type Planted, type Stage } from './growing'
import { thingAt } from './icons'

/** Lies across the top of a page, under white text; its lower end fades into the page. */
export const banner =
  (tint: DarkTint, ...things: string[]): Drawing =>
  () => {
    const [light, dark] = darkTints[tint]
    return svg(
      750,
      520,
      ground([dark, light], 'x2="0" y2="1"'),
      '<linearGradient id="fade" x2="0" y2="1"><stop offset=".62" stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>',
      '<mask id="page"><rect width="750" height="520" fill="url(#fade)"/></mask>',
      '<g mask="url(#page)"><rect width="750" height="520" fill="url(#ground)"/>',
      '<g fill="#fff"><circle cx="610" cy="120" r="150" opacity=".08"/><circle cx="610" cy="120" r="92" opacity=".1"/><circle cx="610" cy="120" r="44" opacity=".28"/>',
      '<path opacity=".14" d="M0 330c120-70 230-60 330-10 130-90 270-90 420-10v210H0z"/></g>',
      ...things.map((name, index) => thingAt(name, { x: 600 - index * 104, y: 258, size: 112 })),
      '<path fill="#fff" opacity=".2" d="M0 400c170-60 330-40 470-6 110-30 200-30 280-6v132H0z"/>',
      '</g>',
    )
  }

/** One of the pictures that pass by at the top of a page: a few words and what they speak of. */
export const poster =
  (words: string, tint: Tint, name: string): Drawing =>
  () => {
    const [light, dark] = tints[tint]
    return svg(
      702,
      300,
      ground([light, dark]),
      '<rect width="702" height="300" fill="url(#ground)"/>',
      '<g fill="#fff"><circle cx="560" cy="150" r="190" opacity=".12"/><circle cx="560" cy="150" r="120" opacity=".16"/>',
      '<path opacity=".12" d="M0 236c130-50 250-40 370 0 120-40 230-40 332-6v70H0z"/></g>',
      `<text x="56" y="168" fill="#fff" font-family="sans-serif" font-size="52" font-weight="600">${words}</text>`,
      thingAt(name, { x: 480, y: 70, size: 160 }),
    )
  }

/** A field under the sky, as a photo would show it: rows of a crop that run up to the hills. */
export const field =
  (crop?: Planted, stage?: Stage): Drawing =>
  () => {
    const plant = crop && plantOf(crop, stage)
    return outdoors(...(plant ? rows(plant, 300, plant.stand === 'orchard' ? orchard : outside) : []))
  }

/** A narrow picture of work in the field, with a badge that says which. */
export const work =
  (tool: string, crop: Planted, stage?: Stage): Drawing =>
  () =>
    svg(
      702,
      200,
      `<svg viewBox="0 230 800 228">${field(crop, stage)()}<circle cx="690" cy="344" r="72" fill="#fff"/>${thingAt(tool, { x: 642, y: 296, size: 96 })}</svg>`,
    )

/** The edge of a field by night, with the visitor whom the camera's light has found. */
export const atNight =
  (visitor: string): Drawing =>
  () =>
    outdoors(
      '<radialGradient id="light"><stop stop-color="#0a1b33" stop-opacity=".25"/><stop offset="1" stop-color="#0a1b33" stop-opacity=".86"/></radialGradient>',
      '<rect width="800" height="600" fill="url(#light)"/>',
      thingAt(visitor, { x: 290, y: 190, size: 260 }),
    )

/** A greenhouse that stands in its field. */
export const greenhouse: Drawing = () =>
  outdoors(thingAt('greenhouse', { x: 60, y: 236, size: 170 }), thingAt('greenhouse', { x: 250, y: 144, size: 380 }))

/** Something else that stands in a field, such as a tractor. */
export const inField =
  (name: string): Drawing =>
  () =>
    outdoors(thingAt(name, { x: 240, y: 200, size: 320 }))

/** Wooden crates full of what was picked, as a grower would photograph them. */
export const crates =
  (crop: string): Drawing =>
  () =>
    outdoors(crate(crop, 40, 230, 0.62), crate(crop, 420, 230, 0.62), crate(crop, 130, 290, 1))

/** The inside of a greenhouse, with rows of a crop on both sides of the path, or bare soil. */
export const inGreenhouse =
  (crop?: Planted, stage?: Stage): Drawing =>
  () =>
    svg(
      800,
      600,
      ground(['#d9f3ff', '#f4fbf3'], 'x2="0" y2="1"'),
      '<rect width="800" height="600" fill="url(#ground)"/>',
      '<path fill="#8a6245" d="M0 600 370 318h60L800 600z"/><path fill="#d8c3a5" d="M300 600 392 318h16L500 600z"/>',
      '<path fill="#a57c59" d="M388 318 40 600h110zM392 318 200 600h84zM412 318 760 600H650zM408 318 600 600h-84z"/>',
      ...[0.12, 0.2, 0.34, 0.58, 1].map(arch),
      ...(crop ? rows(plantOf(crop, stage), 318, inside) : []),
    )

/** Bare soil under the sky, with what stands there. */
const outdoors = (...shapes: string[]) => svg(800, 600, sky(), hills, soil(), ...shapes)

const sky = () =>
  ground(['#7fcdf6', '#e8f8ff'], 'x2="0" y2="1"') +
  '<rect width="800" height="600" fill="url(#ground)"/><circle cx="640" cy="110" r="86" fill="#fff3c4" opacity=".6"/><circle cx="640" cy="110" r="48" fill="#ffd75e"/>' +
  '<g fill="#fff" opacity=".9"><path d="M120 150a34 34 0 0 1 62-18 30 30 0 0 1 50 18 22 22 0 0 1 0 44H124a22 22 0 0 1-4-44z"/><path transform="translate(330 10) scale(.7)" d="M120 150a34 34 0 0 1 62-18 30 30 0 0 1 50 18 22 22 0 0 1 0 44H124a22 22 0 0 1-4-44z"/></g>'

const hills =
  '<path fill="#9fd7b6" d="M0 290c140-90 260-80 360-10 120-80 280-80 440 0v120H0z"/><path fill="#6fbf73" d="M0 320c180-50 330-30 460-6 120-26 240-22 340 0v100H0z"/>'

/** Furrows that meet at the horizon. */
function soil() {
  const furrows = Array.from({ length: 17 }, (_, index) => {
    const far = 400 + (index - 8) * 44
    const near = 400 + (index - 8) * 170
    return `M${far - 9} 330h18L${near + 40} 600h-80z`
  })
  return `<path fill="#6d9f3c" d="M0 330h800v270H0z"/><path fill="#8a6245" opacity=".55" d="${furrows.join('')}"/>`
}

/** How far from the middle the nearest row of plants has its places. */
const outside = [115, 345, 575, 805, 1035, 1265, 1495, 1725]
const orchard = [250, 590, 930, 1270, 1610]
const inside = [170, 330]

/** One row of plants, in several sizes from the horizon on. Where the crop grows below the soil, the last one is cut open. */
function rows({ shape, roots, stand }: Plant, horizon: number, places: number[]) {
  const size = stand === 'orchard' ? 2.1 : 1.7
  const stands = stand === 'dense' ? places.flatMap((place) => [place - 58, place + 58]) : places
  const row = (name: string, size: number) =>
    stands
      .flatMap((x) => [x, -x])
      .map((x) => `<use href="#${name}" transform="translate(${x} 250) scale(${Math.sign(x) * size} ${size})"/>`)
      .join('')
  const near = (nearness: number, shapes = '<use href="#row"/>') =>
    `<g transform="translate(400 ${horizon}) scale(${nearness})">${shapes}</g>`
  return [
    `<defs><g id="plant" ${strokes}>${shape}</g><g id="row">${row('plant', size)}</g></defs>`,
    ...[0.16, 0.24, 0.36].map((nearness) => near(nearness)),
    ...(roots
      ? [
          `<defs><g id="roots" ${strokes}>${roots}</g></defs><path fill="#5f4230" d="M0 ${horizon + 150}h800v300H0z"/>`,
          near(0.6, `${row('roots', size * 1.5)}<use href="#row"/>`),
        ]
      : [near(0.52), near(0.74), near(1.04)]),
  ]
}

const strokes = 'fill="none" stroke-linecap="round" stroke-linejoin="round"'

function crate(crop: string, x: number, y: number, scale: number) {
  const heap = [3, 4, 5].flatMap((count, layer) =>
    Array.from({ length: count }, (_, place) =>
      thingAt(crop, { x: 270 + (place - count / 2) * 98, y: layer * 62 - 60, size: 104 }),
    ),
  )
  const planks = [0, 1, 2].map((row) => `<rect x="0" y="${118 + row * 58}" width="540" height="50" rx="6"/>`)
  return `<g transform="translate(${x} ${y}) scale(${scale})">${heap.join('')}<path fill="#5d3c1c" d="M12 124h516v160H12z"/><g fill="#c98f52" stroke="#8a5a2b" stroke-width="3">${planks.join('')}</g><path fill="#a8713a" d="M16 110h30v186H16zM494 110h30v186h-30z"/></g>`
}

const arch = (nearness: number) => {
  const half = 420 * nearness
  const top = 318 - 330 * nearness
  const foot = 318 + 282 * nearness
  return `<path fill="none" stroke="#9db8b4" stroke-width="${3 + 9 * nearness}" d="M${400 - half} ${foot}V${(top + foot) / 2}C${400 - half} ${top} ${400 + half} ${top} ${400 + half} ${(top + foot) / 2}V${foot}"/>`
}
