/*
 * Describes how the harvested part of each crop looks: an outline as a function of the angle, two
 * tones, and SVG for what lies behind the body and on its skin. Everything is drawn around 0 0 in
 * the units of the outline, so the pieces fit together without being moved. The strings and
 * helpers at the top are shared between crops and are put together once, when the module loads, so
 * they have to stand above `fruits`. The crops of `NineCrop` must all have an entry, or the types
 * don't match; others may be left out.
 */
import type { NineCrop } from '../../src/features/standards/nineCrops'
import type { Crop } from './crops'
import { ellipse, lobed, pointAt, tapered, toothed, type PlantPart } from './outlines'

const { cos, sqrt } = Math

/**
 * At a fixed place for every fruit. On a narrow one the clip around the skin cuts off what stands
 * out.
 */
const shine = '<ellipse cx="-90" cy="-105" rx="52" ry="30" transform="rotate(-38 -90 -105)" fill="#fff" opacity=".35"/>'
/**
 * Five points around 0 `y`, the longest reaching 106 below it: from -205 down to -99 on a 番茄.
 */
const calyx = (y: number, tone = '#4f9a3a') =>
  `<path fill="${tone}" d="M0 ${y}l-96-12 62 34-38 52 64-34 8 66 8-66 64 34-38-52 62-34z"/>`
/**
 * Rises 70 from `y` and leans 34 to the right. It goes into `behind`, so that the body covers its
 * lower end and no gap shows.
 */
const shortStalk = (y: number) =>
  `<path fill="none" stroke="#7a6a3a" stroke-width="14" stroke-linecap="round" d="M0 ${y}q6-46 34-70"/>`

/** Berries that touch, in rows that grow narrower downwards. */
const berries = [4, 5, 4, 3, 2].flatMap((count, row) =>
  Array.from({ length: count }, (_, place) => [(place - (count - 1) / 2) * 108, row * 98 - 190] as const),
)
/**
 * Berries are 124 wide but only 108 apart, so neighbours overlap by 16. 葡萄 therefore uses the
 * string twice: as its bodies, and as lines on the skin that keep the berries apart.
 */
const bunch = berries.map(([x, y]) => `<circle cx="${x}" cy="${y}" r="62"/>`).join('')
/**
 * A light dot towards the upper left of each berry.
 */
const bloom = berries.map(([x, y]) => `<circle cx="${x - 20}" cy="${y - 22}" r="13"/>`).join('')

/**
 * Left as a list, which 草莓 joins.
 */
const seeds = Array.from({ length: 46 }, (_, place) => {
  // The root spreads them evenly, from 21 to 204 away from the centre, and turning by 2.4 radians
  // each time keeps them out of rows.
  const { x, y } = pointAt(sqrt((place + 0.5) / 46) * 205, place * 2.4)
  return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="5" ry="8"/>`
})

/**
 * Close together at both ends and wide in the middle, as on a ball: the outermost starts at 51 and
 * passes the middle at 187, since a curve goes only halfway to its control point. The uneven
 * dashes break the stripes up.
 */
const stripes = [-170, -85, 0, 85, 170]
  .map((x) => `<path d="M${x * 0.3}-230Q${x * 1.9} 0 ${x * 0.3} 230" stroke-dasharray="34 7 52 9"/>`)
  .join('')

const round = ellipse(238, 228)
/**
 * Black at a low opacity darkens whatever tone lies below, so one seam serves 桃, 杏 and 李子.
 */
const seam = '<path fill="none" stroke="#000" stroke-width="7" opacity=".16" d="M6-224q-64 220 10 440"/>'

const lines = (tone: string, path: string) =>
  `<path fill="none" stroke="${tone}" stroke-width="5" opacity=".5" d="${path}"/>`
/** Along a long fruit, and across a root. */
const ridges = (tone: string) => lines(tone, 'M-50-300Q-80 0-50 310M0-330V335M50-300Q80 0 50 310')
/**
 * Short strokes at uneven heights, all near the middle, so that they fit a narrow root.
 */
const rings = (tone: string) =>
  lines(tone, 'M-90-190q30 14 64 6M20-120q34 12 66 2M-80-20q26 12 56 4M10 70q26 10 50 2M-50 170q20 8 40 2')
/**
 * Seven lines in each direction, 80 apart. Those of step 0 cross at 0 0, which keeps the net
 * centred. They run past the fruit, and the clip trims them.
 */
const net = (tone: string) =>
  lines(
    tone,
    [-3, -2, -1, 0, 1, 2, 3].map((step) => `M${step * 80 - 160}-320l320 640M${step * 80 + 160}-320l-320 640`).join(''),
  )
/**
 * The dots always spread over a radius of 300, whatever the outline. On a narrow part the clip
 * hides many of them, so `count` is higher than the number that shows.
 */
const grains = (tone: string, count: number) => {
  const dots = Array.from({ length: count }, (_, place) => {
    const { x, y } = pointAt(sqrt((place + 0.5) / count) * 300, place * 2.4)
    return `<ellipse cx="${x.toFixed(0)}" cy="${y.toFixed(0)}" rx="6" ry="10"/>`
  })
  return `<g fill="${tone}" opacity=".7">${dots.join('')}</g>`
}

/**
 * For `behind`: the stalks start at -300, under the top of the root, and only their upper ends
 * show.
 */
const leafStalks =
  '<g fill="none" stroke="#6aa544" stroke-width="20" stroke-linecap="round"><path d="M0-300q-10-70-70-110M0-300q4-80 10-130M0-300q30-60 90-90"/></g>'
/**
 * Also for `behind`, with its lower edge covered by the fruit.
 */
const crown =
  '<g fill="#5f9a4c"><path d="M0-230q-90-60-130-40 60 20 80 70zM0-230q90-60 130-40-60 20-80 70zM-40-220q0-80 40-110 40 30 40 110z"/></g>'
/**
 * Twenty petals at 18 degrees make the full circle. Each reaches from 200 to 324 away from the
 * centre, and the disc of 248 in front hides the inner ends.
 */
const petals = `<g fill="#ffc629">${Array.from({ length: 20 }, (_, place) => `<ellipse cy="-262" rx="34" ry="62" transform="rotate(${place * 18})"/>`).join('')}</g>`

/** Grains sit around the stalk, in pairs that grow smaller upwards. */
function ear(tones: PlantPart['tones'], width: number): PlantPart {
  // Row 0 lies at 270 and row 8 at -258, while the distance from the stalk shrinks from 0.5 to 0.3
  // of `width`: from 39 to about 23 for 小麦.
  const grains = Array.from({ length: 9 }, (_, row) => {
    const [x, y] = [width * (0.5 - row * 0.025), 270 - row * 66]
    // The second of each pair mirrors the first, in its place and in its tilt.
    return [x, -x].map(
      (side) =>
        `<ellipse rx="${width * 0.44}" ry="54" transform="translate(${side} ${y}) rotate(${side > 0 ? 24 : -24})"/>`,
    )
  })
  // Filled as the body and drawn again as lines on the skin, since overlapping grains of one tone
  // would run together.
  const bodies = grains.flat().join('')
  // The outline isn't drawn here, as there are bodies, but it still decides where spots and
  // mottling fall.
  return {
    outline: ellipse(width, 330),
    bodies,
    tones,
    turn: 30,
    behind: '<path stroke="#a8a050" stroke-width="14" d="M0 300V420"/>',
    skin: `<g fill="none" stroke="#5c3f16" stroke-width="4" opacity=".45">${bodies}</g>`,
  }
}

/** What is harvested, as far as something ails it. It hangs from its stalk: its tip points downwards. */
export const fruits: Record<NineCrop['name'], PlantPart> & Partial<Record<Crop, PlantPart>> = {
  番茄: { outline: lobed(ellipse(240, 215), 5, 0.015), tones: ['#ff7a55', '#d3301f'], skin: shine + calyx(-205) },
  黄瓜: {
    outline: tapered(122, 345, 0.08),
    tones: ['#6cab48', '#235f2c'],
    turn: 68,
    behind: shortStalk(-325),
    skin: '<g fill="none" stroke="#9fcf73" stroke-width="5" opacity=".5"><path d="M-50-300Q-80 0-50 310M0-330V335M50-300Q80 0 50 310"/></g>',
  },
  西葫芦: {
    outline: tapered(135, 330, 0.06),
    tones: ['#a9cf6c', '#4f8a35'],
    turn: 68,
    behind: shortStalk(-310),
    skin: ridges('#d6e9a8'),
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
    // The high power keeps the dents narrow: 240 shrinks to 209 at the stalk and 228 at the
    // bottom, but is still 239 at 30 degrees from the stalk. An even power loses the sign of the
    // cosine, so without `Math.max` each dent would appear at both ends.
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

  马铃薯: { outline: lobed(ellipse(250, 200), 3, 0.04), tones: ['#e6cb92', '#b18b4c'], skin: grains('#8d6b35', 14) },
  玉米: { outline: tapered(128, 325, 0.1), tones: ['#ffdf5e', '#dfa11d'], turn: 68, skin: grains('#b97d10', 70) },
  甜椒: {
    outline: lobed(tapered(222, 240, -0.1), 3, 0.03),
    tones: ['#ff6f4e', '#c4261f'],
    behind: shortStalk(-215),
    skin: shine + calyx(-218),
  },
  茄子: {
    outline: tapered(128, 335, -0.22),
    tones: ['#7d4a92', '#33163f'],
    turn: 62,
    behind: shortStalk(-315),
    skin: `${shine}<path fill="#5d7f3d" d="M-88-292q88-70 176 0l-30 66-34-34-24 62-24-62-34 34z"/>`,
  },
  苦瓜: {
    outline: toothed(tapered(108, 335, -0.2), 44, 0.05),
    tones: ['#d3ee9a', '#86b94f'],
    turn: 64,
    behind: shortStalk(-320),
    skin: ridges('#f2fbd5'),
  },
  冬瓜: {
    outline: ellipse(172, 335),
    tones: ['#86b07a', '#34664a'],
    turn: 70,
    behind: shortStalk(-320),
    skin: grains('#dfeedd', 60),
  },

  胡萝卜: {
    outline: tapered(112, 335, -0.55),
    tones: ['#ffa04e', '#e06a1c'],
    turn: 56,
    behind: leafStalks,
    skin: rings('#c95a14'),
  },
  白萝卜: {
    outline: tapered(128, 330, -0.3),
    tones: ['#ffffff', '#d3dcc8'],
    turn: 56,
    behind: leafStalks,
    skin: rings('#b9c4a8'),
  },
  红薯: { outline: tapered(150, 320, -0.12), tones: ['#d8707c', '#983a50'], turn: 64, skin: rings('#7d2c40') },
  花生: { outline: lobed(ellipse(170, 300), 2, 0.1), tones: ['#ecd09a', '#b98d50'], turn: 60, skin: net('#9c7440') },
  绿豆: {
    outline: ellipse(205, 265),
    tones: ['#8fb84a', '#4c7a2c'],
    turn: 30,
    skin: '<path fill="#f2f2df" d="M-150-60q24 60 0 120-30-60 0-120z"/>',
  },

  小麦: ear(['#e8c86a', '#b08a34'], 78),
  高粱: ear(['#c2663e', '#7a2f22'], 112),
  向日葵: {
    outline: ellipse(248, 248),
    tones: ['#8a6234', '#4a3018'],
    behind: petals,
    skin: grains('#d9b779', 110),
  },

  桃: { outline: round, tones: ['#ffc0a0', '#e2606a'], behind: shortStalk(-205), skin: shine + seam },
  杏: { outline: round, tones: ['#ffcf70', '#ee9a32'], behind: shortStalk(-205), skin: shine + seam },
  李子: { outline: round, tones: ['#b0568a', '#5a1e4c'], behind: shortStalk(-205), skin: shine + seam },
  枣: { outline: ellipse(195, 250), tones: ['#c8643c', '#7c2a1c'], behind: shortStalk(-230), skin: shine },
  蓝莓: {
    outline: ellipse(235, 222),
    tones: ['#8198cc', '#2f3e78'],
    skin: `${shine}<path fill="#26325f" d="M0-60l18 34 38-6-22 32 22 32-38-6-18 34-18-34-38 6 22-32-22-32 38 6z"/>`,
  },
  柿子: { outline: ellipse(255, 205), tones: ['#ffa24a', '#e0651c'], skin: shine + calyx(-196, '#6c8a44') },

  火龙果: {
    outline: ellipse(215, 255),
    tones: ['#f0618f', '#b8245c'],
    skin: '<g fill="#9ccb5a" opacity=".85"><path d="M-120-150q50 10 50 80-60-10-50-80zM60-170q50 30 26 90-50-30-26-90zM-20-40q46 30 20 84-44-34-20-84zM-150 30q50 10 44 74-54-14-44-74zM110 20q40 30 10 82-40-36-10-82zM20 110q40 30 12 80-40-34-12-80z"/></g>',
  },
  香蕉: {
    outline: tapered(92, 335, -0.1),
    tones: ['#ffe270', '#dcae22'],
    turn: 58,
    behind: shortStalk(-320),
    skin: ridges('#c69a1c'),
  },
  菠萝: { outline: ellipse(205, 268), tones: ['#f0b84a', '#b4772a'], behind: crown, skin: net('#8a5a1e') },
  芒果: {
    outline: tapered(205, 262, -0.14),
    tones: ['#ffc255', '#e8803a'],
    turn: 24,
    behind: shortStalk(-240),
    skin: shine,
  },
}
