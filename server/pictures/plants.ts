import type { NineCrop } from '../../src/features/standards/nineCrops'

export type PlantCrop = NineCrop['name']
/** A shoot is green, a branch has bark. */
export type Part = 'leaf' | 'fruit' | 'shoot' | 'branch'

/** How far a part's edge lies from its middle, in the direction of an angle; 0 points upwards. */
type Outline = (angle: number) => number

/** A part of a plant as it looks when nothing ails it, around 0 0. */
export interface PlantPart {
  outline: Outline
  /** The direction of the end away from the stalk; upwards, unless said otherwise. */
  tip?: number
  /** Where it is no single body: its shapes. */
  bodies?: string
  tones: readonly [light: string, dark: string]
  /** In degrees; a long fruit lies aslant. */
  turn?: number
  /** Stands behind it: a stalk. */
  behind?: string
  /** Lies on its skin, under what ails it: veins, stripes, seeds. */
  skin: string
}

const { PI, abs, cos, sin, sqrt, hypot } = Math

export const pointAt = (radius: number, angle: number) => ({ x: sin(angle) * radius, y: -cos(angle) * radius })

/** An outline as a path; small steps make it smooth enough. */
export function pathOf(outline: Outline, scale = 1): string {
  const steps = Array.from({ length: 180 }, (_, step) => {
    const angle = (step / 180) * 2 * PI
    const { x, y } = pointAt(outline(angle) * scale, angle)
    return `${x.toFixed(1)} ${y.toFixed(1)}`
  })
  return `M${steps.join('L')}z`
}

const ellipse =
  (width: number, height: number): Outline =>
  (angle) =>
    1 / hypot(sin(angle) / width, cos(angle) / height)

/** Narrower towards the tip by this share of its width. */
const tapered =
  (width: number, height: number, taper: number): Outline =>
  (angle) =>
    ellipse(width * (1 - taper * cos(angle)), height)(angle)

/** Lobes stand out between the notches; an odd number has one at the tip and a notch at the stalk. */
const lobed =
  (outline: Outline, lobes: number, depth: number): Outline =>
  (angle) =>
    outline(angle) * (1 - depth + depth * cos(lobes * angle))

const toothed =
  (outline: Outline, teeth: number, depth: number): Outline =>
  (angle) =>
    outline(angle) * (1 - depth * abs(sin((teeth * angle) / 2)))

/** Veins run from the middle one to the edge, as many on each side; on a palm they spread from the stalk. */
function veins(outline: Outline, pairs: number, fromStalk = false): string {
  const stalk = outline(PI)
  const paths = [`M0 ${stalk * 0.98}L0 ${-outline(0) * 0.94}`]
  for (let pair = 1; pair <= pairs; pair++) {
    const angle = (pair / (pairs + 0.7)) * PI
    const { x, y } = pointAt(outline(angle) * 0.9, angle)
    const start = fromStalk ? stalk * 0.7 : y + abs(x) * 0.62
    for (const side of [x, -x])
      paths.push(`M0 ${start.toFixed(0)}Q${side * 0.45} ${start * 0.6 + y * 0.4} ${side} ${y}`)
  }
  return `<path fill="none" stroke="#cfe9a0" stroke-opacity=".7" stroke-width="4" stroke-linecap="round" d="${paths.join('')}"/>`
}

const stalk = (outline: Outline) =>
  `<path fill="none" stroke="#7faa4c" stroke-width="15" stroke-linecap="round" d="M0 ${outline(PI) * 0.9}q-8 70-60 150"/>`

function leaf(rounded: Outline, tones: PlantPart['tones'], pairs: number, fromStalk?: boolean): PlantPart {
  const outline: Outline = (angle) => rounded(angle) * (1 + 0.12 * Math.max(0, cos(angle)) ** 40)
  return { outline, tones, turn: 38, behind: stalk(outline), skin: veins(outline, pairs, fromStalk) }
}

const leaves: Record<PlantCrop, PlantPart> = {
  番茄: leaf(toothed(tapered(225, 285, 0.3), 13, 0.2), ['#86c452', '#3c8437'], 5),
  黄瓜: leaf(toothed(lobed(ellipse(262, 250), 5, 0.09), 40, 0.05), ['#8ecb55', '#418a3a'], 3, true),
  辣椒: leaf(tapered(170, 268, 0.34), ['#78bf4b', '#2f7c36'], 6),
  草莓: leaf(toothed(tapered(238, 245, 0.02), 24, 0.12), ['#7dbb4f', '#35783a'], 7),
  葡萄: leaf(toothed(lobed(ellipse(268, 252), 5, 0.15), 30, 0.09), ['#98cb5b', '#4b8d3c'], 3, true),
  梨: leaf(toothed(tapered(190, 262, 0.24), 60, 0.03), ['#7cc04f', '#338039'], 8),
  樱桃: leaf(toothed(tapered(160, 272, 0.12), 44, 0.07), ['#84c350', '#3a8638'], 9),
  苹果: leaf(toothed(tapered(205, 255, 0.16), 50, 0.05), ['#80bd55', '#37803e'], 6),
  西瓜: leaf(lobed(tapered(240, 262, 0.2), 7, 0.2), ['#8fc06a', '#457f4a'], 5),
}

const shine = '<ellipse cx="-90" cy="-105" rx="52" ry="30" transform="rotate(-38 -90 -105)" fill="#fff" opacity=".35"/>'
const calyx = (y: number, tone = '#4f9a3a') =>
  `<path fill="${tone}" d="M0 ${y}l-96-12 62 34-38 52 64-34 8 66 8-66 64 34-38-52 62-34z"/>`
const shortStalk = (y: number) =>
  `<path fill="none" stroke="#7a6a3a" stroke-width="14" stroke-linecap="round" d="M0 ${y}q6-46 34-70"/>`

/** Berries that touch, in rows that grow narrower downwards. */
const berries = [4, 5, 4, 3, 2].flatMap((count, row) =>
  Array.from({ length: count }, (_, place) => [(place - (count - 1) / 2) * 108, row * 98 - 190] as const),
)
const bunch = berries.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="62"/>`).join('')
const bloom = berries.map(([x, y]) => `<circle cx="${x - 20}" cy="${y - 22}" r="13"/>`).join('')

const seeds = Array.from({ length: 46 }, (_, place) => {
  const { x, y } = pointAt(sqrt((place + 0.5) / 46) * 205, place * 2.4)
  return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="5" ry="8"/>`
})

const stripes = [-170, -85, 0, 85, 170]
  .map((x) => `<path d="M${x * 0.3}-230Q${x * 1.9} 0 ${x * 0.3} 230" stroke-dasharray="34 7 52 9"/>`)
  .join('')

const fruits: Record<PlantCrop, PlantPart> = {
  番茄: { outline: lobed(ellipse(240, 215), 5, 0.015), tones: ['#ff7a55', '#d3301f'], skin: shine + calyx(-205) },
  黄瓜: {
    outline: tapered(122, 345, 0.08),
    tones: ['#6cab48', '#235f2c'],
    turn: 68,
    behind: shortStalk(-325),
    skin: '<g fill="none" stroke="#9fcf73" stroke-width="5" opacity=".5"><path d="M-50-300Q-80 0-50 310M0-330V335M50-300Q80 0 50 310"/></g>',
  },
  辣椒: {
    outline: tapered(104, 335, -0.42),
    tones: ['#7ecb4d', '#2a8a34'],
    turn: 64,
    behind: shortStalk(-315),
    skin: '<path fill="#3f7f35" d="M-72-296q72-56 144 0-18 46-72 40-54 6-72-40z"/>',
  },
  草莓: {
    outline: tapered(232, 248, -0.34),
    tones: ['#ff6a5a', '#cf1f2d'],
    skin: `<g fill="#ffd98a">${seeds.join('')}</g>${calyx(-222, '#58a83f')}`,
  },
  葡萄: {
    outline: tapered(250, 262, -0.35),
    bodies: bunch,
    tones: ['#d6e88f', '#8db548'],
    behind: shortStalk(-230),
    skin: `<g fill="none" stroke="#587a2f" stroke-width="4" opacity=".7">${bunch}</g><g fill="#fff" opacity=".5">${bloom}</g>`,
  },
  梨: {
    outline: lobed(tapered(205, 255, 0.32), 2, 0.03),
    tones: ['#f3e08a', '#c3b044'],
    behind: shortStalk(-235),
    skin: shine,
  },
  樱桃: { outline: ellipse(235, 218), tones: ['#e8495a', '#9c1230'], behind: shortStalk(-205), skin: shine },
  苹果: {
    outline: (angle) => 240 * (1 - 0.13 * Math.max(0, cos(angle)) ** 24 - 0.05 * Math.max(0, -cos(angle)) ** 24),
    tones: ['#ff7a5c', '#c4232c'],
    behind: shortStalk(-200),
    skin: shine,
  },
  西瓜: {
    outline: ellipse(268, 232),
    tones: ['#8cc65a', '#4b9440'],
    skin: `<g fill="none" stroke="#235f2c" stroke-width="26" opacity=".75">${stripes}</g>`,
  },
}

const branch: PlantPart = {
  // Longer than the picture is high, so that its ends don't show.
  outline: (angle) => Math.min(125 / abs(sin(angle) || 1e-6), 330 / abs(cos(angle) || 1e-6)),
  tones: ['#b79a76', '#7d6145'],
  behind:
    '<g fill="#5da544"><path d="M80-120C150-260 290-250 330-180 270-70 170-60 80-120z"/><path d="M-80 90C-150-40-290-30-335 40-270 150-170 150-80 90z"/><path d="M90 190c90-90 200-60 230 10-60 80-160 70-230-10z"/></g>',
  skin: '<g fill="none" stroke="#6a5039" stroke-width="4" opacity=".45"><path d="M-70-330q14 160-4 320t10 340M-20-330q-16 200 2 330t-8 330M40-330q12 150 0 330t6 330M84-330q-10 220 2 330t-4 330"/></g>',
}

const shoot: PlantPart = {
  ...branch,
  outline: (angle) => Math.min(80 / abs(sin(angle) || 1e-6), 330 / abs(cos(angle) || 1e-6)),
  tones: ['#a8cf6a', '#5f9440'],
  skin: '<path fill="none" stroke="#cfe9a0" stroke-width="5" opacity=".6" d="M-40-330V330M14-330V330"/>',
}

export function plantPart(crop: PlantCrop, part: Part): PlantPart {
  if (part === 'leaf') return leaves[crop]
  if (part === 'fruit') return { ...fruits[crop], tip: PI }
  return part === 'shoot' ? shoot : branch
}
