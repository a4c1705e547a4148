/*
 * Draws a sick part of a plant as SVG, from a crop and a description of how the sickness looks.
 * The drawing fetches the part's healthy shape, colours it, lays mottling, skin, folds and spots
 * over it inside a clip, and puts insects on top. Places are found as a share of the way to the
 * part's outline, so that the same description suits a round fruit and a narrow leaf. The pieces
 * refer to each other by the ids `ground`, `tissue`, `part` and `soft`, which have to stay the
 * same wherever they are named. What looks accidental comes from seeds, so equal input gives an
 * equal picture.
 */
import type { Crop } from './crops'
import { ground, svg, type Drawing } from './drawings'
import { pathOf, pointAt, type PlantPart } from './outlines'
import { plantPart, type Part } from './plants'

/**
 * Six digits each, since `mix` reads the channels at fixed places; a short form such as `#fff`
 * would break it.
 */
export const tones = {
  white: '#f4f3ee',
  cream: '#efe2b6',
  paleYellow: '#e3e07c',
  yellow: '#f2c928',
  orange: '#f08a24',
  rust: '#b4532a',
  red: '#b8243a',
  pink: '#e79a9a',
  purple: '#6d3160',
  tan: '#c19a64',
  brown: '#86562c',
  darkBrown: '#4c2f1c',
  black: '#1f1a19',
  grey: '#a5a39c',
  teal: '#4f9a92',
  olive: '#5c6230',
  soaked: '#2f5a30',
  green: '#4f9c3f',
  lightGreen: '#b4dd72',
} as const

export type Tone = keyof typeof tones

/** The sick part as it looks from close by, held in a hand. */
export interface Looks {
  /** A leaf, unless said otherwise. */
  on?: Part
  /** What colour the part itself has taken; around its edge only, where `place` says so and there are no spots. */
  tissue?: Tone
  /** Patches between the veins, as a virus or a deficiency leaves them. */
  mottle?: Tone
  /** Of the spots. */
  shape?: 'round' | 'angular' | 'blotch' | 'streak' | 'holes'
  /** Their width in millimetres, where the part measures a hundred. */
  size?: number
  /**
   * Eight, unless said otherwise. It also feeds the wobble in `spread`, so one spot more moves the
   * others as well.
   */
  count?: number
  /**
   * Brown, unless said otherwise. Where the mould has the same tone, `drawSpot` leaves the spot to
   * `drawMould`.
   */
  colour?: Tone
  /** A rim, a paler or darker middle, and what surrounds each spot. */
  edge?: Tone
  centre?: Tone
  halo?: Tone
  /** One ring within the other, as on a target. */
  rings?: true
  /** Everywhere, unless said otherwise. The tip is the end away from the stalk. */
  place?: 'edge' | 'tip' | 'veins'
  /** What grows on the spots. */
  mould?: Tone
  /**
   * Shrinks and ripples the outline. A part with its own `bodies` keeps those, and only its spots
   * follow the curl.
   */
  curled?: true
  /**
   * Replaces the part's own `turn` instead of adding to it.
   */
  wilted?: true
  /**
   * Four of them at fixed places, whatever `count` says.
   */
  insect?: keyof typeof insects
}

/**
 * Units of the picture for a millimetre: a part of a hundred takes up 430 of the 600 in height.
 */
const millimetre = 4.3
/**
 * About 137.5 degrees in radians. Points that each turn by this much from the last don't line up
 * in rows.
 */
const goldenAngle = 2.39996
const { PI, atan2, cos, hypot, min, sin, sqrt } = Math

/** The same picture each time it is drawn, though nothing in it looks regular. */
const chance = (seed: number) => {
  // The large factor leaves digits after the point that jump from seed to seed. Taking off the
  // floor brings negative values between 0 and 1 too.
  const value = sin(seed * 127.1 + 11.7) * 43758.5453
  return value - Math.floor(value)
}

/** A sick leaf, fruit or stem from close by. */
export const ailing =
  (crop: Crop, looks: Looks): Drawing =>
  () => {
    const part = plantPart(crop, looks.on ?? 'leaf')
    const outline = looks.curled ? curl(part.outline) : part.outline
    // The same shapes are filled and used as the clip, so that whatever lies on the part ends at
    // its border.
    const bodies = part.bodies ?? `<path d="${pathOf(outline)}"/>`
    // Later strings are painted over earlier ones. What is `behind` comes before the body, and the
    // insects come after the clipped group, so that their legs may reach past the edge. The clip
    // is defined outside the turned group but still turns with it, because a clip path is read in
    // the coordinates of the element that uses it.
    return svg(
      800,
      600,
      ground(['#3f7f52', '#16382a']),
      tissue(part, looks),
      `<clipPath id="part">${bodies}</clipPath>`,
      '<filter id="soft"><feGaussianBlur stdDeviation="5"/></filter>',
      '<rect width="800" height="600" fill="url(#ground)"/>',
      '<g fill="#a9d68a" opacity=".14"><circle cx="90" cy="110" r="90"/><circle cx="700" cy="90" r="120"/><circle cx="660" cy="520" r="100"/><circle cx="150" cy="500" r="70"/></g>',
      `<g transform="translate(400 300) ${pose(part, looks)}">`,
      part.behind ?? '',
      `<g fill="url(#tissue)">${bodies}</g><g clip-path="url(#part)">`,
      looks.mottle ? mottling(part, looks.mottle) : '',
      part.skin,
      looks.curled || looks.wilted ? folds : '',
      looks.shape ? spots(part.tip ?? 0, outline, looks as Spotted) : '',
      '</g>',
      looks.insect ? swarm(looks.insect) : '',
      '</g>',
    )
  }

/** A leaf that wilts hangs down, narrow and folded. */
const pose = ({ turn = 0 }: PlantPart, { wilted }: Looks) =>
  wilted ? 'translate(0 -10) rotate(172) scale(.62 1.04)' : `rotate(${turn})`

/**
 * At most 0.94 of the healthy outline, and narrower at the sides than at the ends: 0.88 at angle
 * 0, but 0.94 × 0.84 = 0.79 at a quarter turn. The 13 has to be a whole number, or the ripple
 * wouldn't meet itself after a full turn.
 */
const curl = (outline: PlantPart['outline']) => (angle: number) =>
  outline(angle) * (0.88 + 0.06 * sin(angle * 13)) * (1 - 0.16 * sin(angle) ** 2)

/**
 * Dark strokes with light ones beside them, blurred by the filter that `ailing` defines.
 */
const folds =
  '<g fill="none" stroke-linecap="round" filter="url(#soft)"><path stroke="#12331f" opacity=".4" stroke-width="26" d="M-70-190q-40 150 6 330M92-150q36 130-14 300"/><path stroke="#fff" opacity=".3" stroke-width="16" d="M-104-150q-34 130 0 260M124-110q26 100-8 210"/></g>'

/**
 * Each branch returns a gradient with the id `tissue`, which fills the body. With `edge` and no
 * spots, the healthy dark tone reaches to 45% of the radius and the sick one is full at 95%. With
 * spots, `edge` places those instead, and the whole part takes the tone.
 */
function tissue({ tones: [light, dark] }: PlantPart, { tissue: tone, place, shape }: Looks): string {
  if (!tone) return gradient(light, dark)
  if (place === 'edge' && !shape) {
    return `<radialGradient id="tissue"><stop offset=".45" stop-color="${dark}"/><stop offset=".95" stop-color="${tones[tone]}"/></radialGradient>`
  }
  // A third of the healthy dark tone stays in the shade: yellow `#f2c928` over `#d3301f` gives
  // `#e89625`.
  return gradient(tones[tone], mix(tones[tone], dark))
}

/**
 * It spans the box of each shape that it fills, so a part made of several bodies is shaded body by
 * body.
 */
const gradient = (light: string, dark: string) =>
  `<linearGradient id="tissue" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`

/** Two thirds of the first colour. */
const mix = (first: string, second: string) =>
  `#${[1, 3, 5]
    .map((place) => {
      const [one, other] = [first, second].map((color) => parseInt(color.slice(place, place + 2), 16))
      return Math.round((one! * 2 + other!) / 3)
        .toString(16)
        .padStart(2, '0')
    })
    .join('')}`

/**
 * The square root spreads the 34 patches evenly over the area, from a share of 0.12 to 0.99;
 * without it they would crowd in the middle. The outline is the uncurled one, and the clip cuts
 * off what lies beyond a curled part.
 */
const mottling = ({ outline }: PlantPart, tone: Tone) =>
  `<g fill="${tones[tone]}" opacity=".85">${Array.from({ length: 34 }, (_, place) => {
    const { x, y } = within(outline, sqrt((place + 0.5) / 34), place * goldenAngle)
    return at(x, y, `<path d="${patch(place, 20 + chance(place) * 16, 'blotch')}"/>`)
  }).join('')}</g>`

/**
 * `ailing` calls `spots` only where a shape is given, so the functions below needn't check for it.
 */
type Spotted = Looks & Required<Pick<Looks, 'shape'>>

/** What surrounds the spots lies under all of them, what grows on them above. */
function spots(tip: number, outline: PlantPart['outline'], looks: Spotted): string {
  const { size = 16, count = 8, place } = looks
  // Place, seed and radius are settled once for each spot, so that its halo, body and mould lie on
  // each other.
  const all = Array.from({ length: count }, (_, spot) => {
    const { x, y } = within(outline, ...spread(spot, count, place, tip))
    // With a size of 16 the mean width is 68.8, and the radius falls between 26.8 and 42.
    return { x, y, seed: spot, radius: (size * millimetre * (0.78 + chance(spot + size) * 0.44)) / 2 }
  })
  const layer = (draw: (seed: number, radius: number, looks: Spotted) => string) =>
    all.map(({ x, y, seed, radius }) => at(x, y, draw(seed, radius, looks))).join('')
  return [
    `<g filter="url(#soft)">${layer(drawHalo)}</g>`,
    layer(drawSpot),
    looks.mould ? `<g filter="url(#soft)">${layer(drawMould)}</g>` : '',
  ].join('')
}

const at = (x: number, y: number, shapes: string) =>
  `<g transform="translate(${x.toFixed(0)} ${y.toFixed(0)})">${shapes}</g>`

/** Where a spot lies: how far towards the edge, and in which direction. */
function spread(spot: number, count: number, place: Looks['place'], tip: number): [share: number, angle: number] {
  const wobble = chance(spot * 3 + count)
  // The wobble is at most 0.4 of a step, so neighbours keep their order: with 8 spots, up to 18 of
  // the 45 degrees between them. Shares that come too close to the border are held back by
  // `within`.
  if (place === 'edge') return [0.84 + wobble * 0.14, ((spot + wobble * 0.4) / count) * 2 * PI + 0.5]
  // The first lies furthest out and the others follow inwards, from 0.85 to 0.54 with 8 spots, up
  // to 0.55 radians to either side of the tip.
  if (place === 'tip') return [0.85 - (spot / count) * 0.35, tip + (wobble - 0.5) * 1.1]
  // Six directions, 60 degrees apart. The 1.7 mixes their order: eight spots take 0, 1, 3, 5, 0,
  // 2, 4, 5.
  if (place === 'veins') return [0.15 + wobble * 0.7, (Math.floor(spot * 1.7) % 6) * (PI / 3)]
  // Evenly over the area, from 0.22 to 0.85 of the way with 8 spots.
  return [sqrt((spot + 0.5) / count) * 0.88, spot * goldenAngle + 0.6]
}

/** A point of the part, however long and narrow it is. */
function within(outline: PlantPart['outline'], share: number, angle: number) {
  // Stretches a circle to the part's half width and to its length on that side of the centre.
  // Angle 0 points up, where y is negative.
  const [x, y] = [sin(angle) * share * outline(PI / 2), -cos(angle) * share * outline(cos(angle) > 0 ? 0 : PI)]
  // Stretching changes the direction, and the outline has to be asked for the new one: in a part
  // 100 wide and 300 long to each side, 45 degrees become 18.
  const direction = atan2(x, -y)
  // The centre of a spot stays inside, at 0.94 of the outline or less.
  return pointAt(min(hypot(x, y), outline(direction) * 0.94), direction)
}

const layerOf = (seed: number, radius: number, tone: Tone, shape: Spotted['shape']) =>
  `<path fill="${tones[tone]}" d="${patch(seed, radius, shape)}"/>`

/**
 * The fixed 8 keeps a halo visible around small spots: a radius of 5 gives 14, one of 40 gives 56.
 */
const drawHalo = (seed: number, radius: number, { halo, shape }: Spotted) =>
  halo ? layerOf(seed, radius * 1.2 + 8, halo, shape) : ''

function drawSpot(seed: number, radius: number, looks: Spotted): string {
  const { shape, colour = 'brown', edge, centre, rings, mould } = looks
  // A hole is a dark patch painted on a rim of the spot's colour. Edge, middle and rings don't
  // apply to it.
  if (shape === 'holes') return layerOf(seed, radius * 1.2, colour, shape) + hole(seed, radius * 0.85)
  // A powder hides nothing of what it lies on.
  if (mould === colour) return ''
  // From the widest to the narrowest, as each covers the one before. With an edge the colour
  // shrinks to 0.8, which leaves the rim, and a middle hides the innermost ring.
  return [
    edge ? layerOf(seed, radius, edge, shape) : '',
    layerOf(seed, radius * (edge ? 0.8 : 1), colour, shape),
    rings ? [0.62, 0.4, 0.18].map((share) => ring(seed, radius * share, edge ?? 'darkBrown', looks)).join('') : '',
    centre ? layerOf(seed, radius * 0.36, centre, shape) : '',
  ].join('')
}

const hole = (seed: number, radius: number) => `<path fill="#1d4630" d="${patch(seed, radius, 'round')}"/>`

const ring = (seed: number, radius: number, tone: Tone, { shape }: Spotted) =>
  `<path fill="none" stroke="${tones[tone]}" stroke-width="${(radius * 0.12 + 2).toFixed(1)}" d="${patch(seed, radius, shape)}"/>`

function drawMould(seed: number, radius: number, { mould = 'grey', colour, shape }: Spotted): string {
  // Sixteen dots within 0.8 of the radius; adding the seed turns them differently on each spot.
  const tufts = Array.from({ length: 16 }, (_, tuft) => {
    const { x, y } = pointAt(sqrt((tuft + 0.5) / 16) * radius * 0.8, tuft * goldenAngle + seed)
    const size = radius * (0.13 + chance(tuft + seed) * 0.12)
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${size.toFixed(1)}"/>`
  }).join('')
  // Stands in for the spot that `drawSpot` left out, thin enough for the skin to show through.
  const dust = mould === colour ? `<g opacity=".62">${layerOf(seed, radius, mould, shape)}</g>` : ''
  return `${dust}<g fill="${tones[mould]}" opacity=".9">${tufts}</g>`
}

/** A closed outline around 0 0. */
function patch(seed: number, radius: number, shape: Spotted['shape']): string {
  // Two bows between the same ends, curved to opposite sides. With a lean of 8 and a radius of 40
  // it runs from 8 -40 to -8 40 and back. The lean is at most a quarter of the radius.
  if (shape === 'streak') {
    const lean = (chance(seed) - 0.5) * radius * 0.5
    return `M${lean.toFixed(1)} ${-radius}q${radius * 0.3} ${radius} ${-2 * lean} ${2 * radius}q${-radius * 0.3} ${-radius} ${2 * lean} ${-2 * radius}z`
  }
  // Twelve are enough for a small patch and keep the picture short.
  const corners = shape === 'angular' ? 5 : radius > 12 ? 28 : 12
  // The share of the radius between the deepest dent and the highest bump. Streaks have returned
  // by now and need none.
  const uneven = { round: 0.06, holes: 0.06, angular: 0.35, blotch: 0.34 }[shape]
  const points = Array.from({ length: corners }, (_, corner) => {
    const angle = (corner / corners) * 2 * PI
    // Large dents and small ones
    const dent =
      shape === 'angular' ? chance(seed * 17 + corner) : 0.5 + sin(angle * 3 + seed) / 3 + cos(angle * 2 - seed) / 6
    const nick = shape === 'angular' ? 0 : (chance(seed * 31 + corner) - 0.5) * 0.16
    // As `dent` lies between 0 and 1, a blotch keeps within 0.83 and 1.17 of the radius, and
    // `nick` adds or takes 0.08 at most. The waves in `dent` go round a whole number of times, so
    // no step shows where the outline closes.
    const distance = radius * (1 - uneven / 2 + uneven * dent + nick)
    return { x: cos(angle) * distance, y: sin(angle) * distance }
  })
  if (shape === 'angular') return `M${points.map(({ x, y }) => `${x.toFixed(1)} ${y.toFixed(1)}`).join('L')}z`
  // Curves that pass halfway between the points have no corners.
  const halfway = points.map(({ x, y }, corner) => {
    const next = points[(corner + 1) % corners]!
    return `${((x + next.x) / 2).toFixed(1)} ${((y + next.y) / 2).toFixed(1)}`
  })
  const curves = points.map(({ x, y }, corner) => `Q${x.toFixed(1)} ${y.toFixed(1)} ${halfway[corner]}`)
  // The last halfway point lies between the last corner and the first, so the outline starts
  // exactly where its final curve ends.
  return `M${halfway.at(-1)}${curves.join('')}z`
}

/** Each from above, its head upwards, about 60 long. */
const insects = {
  whitefly:
    '<path fill="#fff" stroke="#c9c7bd" stroke-width="2" d="M0-20C18-14 26 16 20 28 8 30 2 22 0 14-2 22-8 30-20 28-26 16-18-14 0-20z"/><circle cy="-20" r="7" fill="#e8c95a"/>',
  aphid:
    '<g stroke="#2c4a1c" stroke-width="3"><path d="M-12-8-30-18M12-8 30-18M-14 6-32 10M14 6 32 10M-10 18-24 32M10 18 24 32"/></g><path fill="#98bf3c" stroke="#4c6b1f" stroke-width="2" d="M0-26C14-20 22 8 14 24 6 32-6 32-14 24-22 8-14-20 0-26z"/>',
  caterpillar:
    '<g fill="#b7cf57" stroke="#5f7424" stroke-width="3"><circle cx="14" cy="38" r="14"/><circle cx="4" cy="20" r="15"/><circle r="16"/><circle cx="6" cy="-20" r="16"/></g><circle cx="18" cy="-40" r="15" fill="#8a5a2b"/>',
  thrips:
    '<path fill="#d8a53c" stroke="#6b4515" stroke-width="2" d="M0-32C8-24 8 18 0 34-8 18-8-24 0-32z"/><path stroke="#6b4515" stroke-width="2" d="M-4-8-18 22M4-8 18 22"/>',
  mite: '<g stroke="#5c1d14" stroke-width="3"><path d="M-8-8-24-22M8-8 24-22M-10 0-28 0M10 0 28 0M-8 10-22 24M8 10 22 24"/></g><ellipse rx="13" ry="17" fill="#c8402b"/>',
  fly: '<path fill="#e8eef0" opacity=".9" stroke="#9aa5a8" stroke-width="2" d="M0-6C26-2 40 26 30 40 14 42 4 24 0 8-4 24-14 42-30 40-40 26-26-2 0-6z"/><ellipse cy="8" rx="10" ry="20" fill="#c28a35"/><circle cx="-7" cy="-18" r="7" fill="#b02a20"/><circle cx="7" cy="-18" r="7" fill="#b02a20"/>',
  beetle:
    '<g stroke="#2b1a10" stroke-width="3"><path d="M-16-6-32-16M16-6 32-16M-18 8-34 12M18 8 34 12M-14 22-28 34M14 22 28 34"/></g><ellipse cy="8" rx="19" ry="26" fill="#e08a2c" stroke="#5a3212" stroke-width="2"/><path stroke="#5a3212" stroke-width="2" d="M0-16V34"/><circle cy="-22" r="10" fill="#3a2012"/>',
  bug: '<g stroke="#3f6a24" stroke-width="3"><path d="M-14-8-30-18M14-8 30-18M-16 6-32 10M16 6 32 10M-12 18-24 32M12 18 24 32"/></g><path fill="#8cc63f" stroke="#4c7a22" stroke-width="2" d="M0-30L17-10 12 26 0 36-12 26-17-10z"/><path fill="#5f9a30" d="M0-4L9 12 0 34-9 12z"/>',
  grub: '<path fill="none" stroke="#f4ecd4" stroke-width="24" stroke-linecap="round" d="M16-24Q-30-26-26 8-20 36 18 28"/><path fill="none" stroke="#cfc09a" stroke-width="3" d="M-6-36v24M-26-22l18 14M-38 4h24M-26 32l16-12M0 42l2-22"/><circle cx="20" cy="-24" r="13" fill="#b4602a"/>',
  scale:
    '<ellipse rx="22" ry="26" fill="#f1efe8" stroke="#a8a396" stroke-width="3"/><circle cy="-8" r="7" fill="#c98a4a"/>',
} as const

/**
 * Place, turn and scale of each; an insect of 60 becomes 72 to 90 long.
 */
const swarm = (insect: keyof typeof insects) =>
  [
    [-96, -70, 24, 1.5],
    [70, -120, 200, 1.2],
    [104, 60, 110, 1.35],
    [-40, 110, 310, 1.25],
  ]
    .map(
      ([x, y, turn, scale]) =>
        `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${insects[insect]}</g>`,
    )
    .join('')
