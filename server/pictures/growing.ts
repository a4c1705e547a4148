/*
 * Builds the SVG markup of a single plant from a crop and its stage. Small helpers turn lists of
 * points into stroked or filled paths, habit functions such as `bush` and `tree` join these into a
 * `Plant`, and `growers` ties each crop to a habit and its fruit. `plantOf` is the way in: it
 * looks a name up and calls the grower with the stage. Coordinates follow SVG, so a negative y
 * lies above the soil and later markup covers earlier markup. Much of the markup is built once,
 * when the module loads, and then shared between drawings.
 */
import { crops, type Crop } from './crops'
import { thingAt } from './icons'

/** From a few leaves to what can be harvested. */
export type Stage = 'seedling' | 'flower' | 'fruit'

/** A plant stands on 0 0, where the soil begins; a vegetable is about 100 high. */
export interface Plant {
  /**
   * Bare paths that need a surrounding group with no fill and round line ends, as `rows` in the
   * landscapes gives them. Without it, strokes would be filled in and the short strokes of `dots`
   * would lose their roundness.
   */
  shape: string
  /** What hangs below the soil. */
  roots?: string
  /** Grains stand close together, and trees far apart. */
  stand?: 'dense' | 'orchard'
}

/** In degrees, an angle of 0 points upwards. */
type Point = readonly [x: number, y: number, angle?: number]

/** Reads "10 -20, 30 -20 45". */
const at = (places: string) => places.split(', ').map((place) => place.split(' ').map(Number) as unknown as Point)

/** Several leaves from one point. */
const fan = (x: number, y: number, ...angles: number[]): Point[] => angles.map((angle) => [x, y, angle])

/**
 * Angles are dropped, so `leaves` would draw all moved points upright. The result is a new array,
 * which leaves shared lists such as `crown` and `onBush` as they are.
 */
const moved = (points: readonly Point[], right: number, down: number): Point[] =>
  points.map(([x, y]) => [x + right, y + down])

/** Round ends make a short stroke a fruit: round, or as long as `length`. */
const dots = (color: string, width: number, points: readonly Point[], length = 0.1, lean = 0) =>
  `<path stroke="${color}" stroke-width="${width}" d="${points.map(([x, y]) => `M${x} ${y}l${lean} ${length}`).join('')}"/>`

/**
 * Sets no fill of its own and relies on the group around it; a curved stem would otherwise become
 * a filled blot.
 */
const line = (color: string, width: number, d: string) => `<path stroke="${color}" stroke-width="${width}" d="${d}"/>`
/**
 * The fill given here overrides the group's "none". One `d` may hold several outlines, and they
 * need no closing "z", since filling closes them.
 */
const area = (color: string, d: string) => `<path stroke="none" fill="${color}" d="${d}"/>`

/** The same outline at several places. */
const each = (color: string, points: readonly Point[], outline: string) =>
  area(color, points.map(([x, y]) => `M${x} ${y}${outline}`).join(''))

/** Pointed leaves that leave a point in the direction of its angle. */
function leaves(color: string, length: number, breadth: number, places: readonly Point[]) {
  // A place written without an angle, such as "0 -30", gives an upright leaf.
  const d = places.map(([x, y, angle = 0]) => {
    // Places are written in degrees, but the Math functions take radians.
    const turn = (angle * Math.PI) / 180
    // Turns a step along the leaf and across it into a relative x and y. At 0 degrees 10 along
    // gives "0 -10", which is up; at 90 degrees it gives "10 0", to the right. Rounding keeps the
    // markup short.
    const to = (along: number, across: number) =>
      `${Math.round(Math.sin(turn) * along + Math.cos(turn) * across)} ${Math.round(-Math.cos(turn) * along + Math.sin(turn) * across)}`
    // One curve runs to the tip and a second returns on the other side. A quadratic curve bulges
    // half as far as its control point, so the leaf is `breadth` wide in all. Length 40 and
    // breadth 20 at 0 degrees from 0 0 give "M0 0q20 -20 0 -40q-20 20 0 40".
    return `M${x} ${y}q${to(length / 2, breadth)} ${to(length, 0)}q${to(-length / 2, -breadth)} ${to(-length, 0)}`
  })
  // All leaves of a call share one path and colour, so overlapping ones merge into one patch.
  // Depth comes from a second call in another tone.
  return area(color, d.join(''))
}

/**
 * Usually drawn first, so that it shows as shade behind the lighter leaves.
 */
const dark = '#2f7d36'
const green = '#4a9d3f'
const light = '#7cc04f'

/**
 * One object serves all crops. It has no `stand`, so even young trees are set at the ordinary
 * distance and size of vegetables.
 */
const seedling: Plant = {
  shape:
    line(green, 5, 'M0 0V-34') +
    leaves(green, 46, 22, at('0 -26 -66, 0 -26 66')) +
    leaves(light, 34, 16, at('0 -30 -18, 0 -30 24')),
}

/**
 * Middles of the round patches that make up the foliage. `tree` lays a smaller, lighter patch over
 * each, 4 to the left and 7 up, which leaves a dark rim at the lower right.
 */
const crown: Point[] = at('-36 -88, 36 -88, -24 -122, 26 -120, 0 -98, 0 -146')
/**
 * Places for fruits and blossoms alike. They have to stay within the patches around `crown`, or
 * fruits would float beside the tree.
 */
const onTree: Point[] = at('-46 -84, -14 -78, 22 -76, 50 -90, -32 -112, 4 -110, 34 -122, -8 -146')

/** Its fruits hang all over the crown. */
const tree = (fruits: string, tone = green): Plant => ({
  shape: area('#7d5a3c', 'M-8 0-5-70h10L8 0z') + dots(dark, 58, crown) + dots(tone, 46, moved(crown, -4, -7)) + fruits,
  stand: 'orchard',
})

/**
 * Fruits mostly hang down from these places, while crops grown for their flowers move them 22 to
 * 28 up, to above the leaves.
 */
const onBush: Point[] = at('-28 -34, -8 -26, 16 -32, 32 -46, 2 -54')

/** A stem with leaves all around, as peppers and beans have. */
const bush = (fruits: string, tone = green, roots?: string): Plant => ({
  shape:
    line(dark, 6, 'M0 0V-50M0-16L-26-44M0-16L26-44') +
    leaves(dark, 46, 22, at('0 -30 -78, 0 -30 78, -16 -40 -40, 16 -40 40, 0 -50 4')) +
    leaves(tone, 38, 18, at('-18 -36 -100, 18 -36 100, -8 -48 -64, 8 -48 62, -4 -58 -22, 6 -58 24')) +
    fruits,
  roots,
})

/**
 * The places alternate left and right of the string at x 0, with 42 between neighbours on one side
 * to leave room for long fruits.
 */
const onVine: Point[] = at('-20 -30, 20 -42, -20 -72, 20 -84')

/** It climbs along a string; what it bears hangs on both sides. */
const climber = (fruits: string, tone = green): Plant => ({
  shape:
    line('#cfd8cf', 2, 'M0 0V-150') +
    line(dark, 5, 'M0 0Q8-36 0-66T0-132') +
    leaves(dark, 40, 26, at('0 -50 -72, 0 -62 72, 0 -94 -72, 0 -106 72')) +
    leaves(tone, 34, 22, at('0 -14 -84, 0 -22 84, 0 -120 -50, 0 -124 46, 0 -128 -4')) +
    fruits,
})

/** It lies on the soil, and so does what it bears. */
const creeper = (fruits: string, tone = green, roots?: string): Plant => ({
  shape:
    line(dark, 4, 'M-58-4Q-30-22 0-8T58-6') +
    leaves(dark, 36, 24, at('-40 -8 -52, -12 -10 -16, 20 -10 22, 46 -8 58')) +
    leaves(tone, 30, 20, at('-54 -4 -20, -26 -8 18, 6 -8 -30, 34 -8 10, 56 -4 40')) +
    fruits,
  roots,
})

/** Leaves around a heart. */
const head = (outer: string, inner: string, heart: string): Plant => ({
  shape:
    leaves(outer, 60, 34, at('0 0 -72, 0 0 72, 0 0 -42, 0 0 42, 0 0 0')) +
    leaves(inner, 46, 28, at('0 0 -56, 0 0 56, 0 0 -24, 0 0 24')) +
    heart,
})

/** Long leaves that stand upright. */
const blades = (tone: string, breadth: number, roots?: string): Plant => ({
  shape:
    leaves(dark, 78, breadth, at('0 0 -34, 0 0 32, 0 0 -8')) + leaves(tone, 84, breadth, at('0 0 -20, 0 0 16, 0 0 4')),
  roots,
})

/**
 * The feet of the stalks, 14 apart. The index of each also sets its bend and height, so the order
 * matters.
 */
const stalks = [-36, -22, -8, 6, 20, 34]
/** Many stalks, each with its ear. */
const grain = (stalk: string, ears: string): Plant => ({
  shape:
    line(
      stalk,
      3,
      stalks.map((x, index) => `M${x} 0q${index - 3} -40 ${index * 2 - 4} -${66 + (index % 3) * 8}`).join(''),
    ) +
    leaves(
      stalk,
      44,
      7,
      stalks.map((x, index) => [x, -14, index % 2 ? 34 : -34] as const),
    ) +
    ears,
  stand: 'dense',
})
/**
 * The upper ends of the stalks, by the same sums as the curves in `grain`; change both together,
 * or the ears come off. Index 2 stands at -8, bends by 2 * 2 - 4 = 0 and is 66 + 2 * 8 = 82 high,
 * which gives -8 -82.
 */
const onStalks: Point[] = stalks.map((x, index) => [x + index * 2 - 4, -66 - (index % 3) * 8])

/** Wires between posts, from which bunches hang under the leaves. */
const trellis = (fruits: string): Plant => ({
  shape:
    line('#a58a6a', 6, 'M-62 0V-128M62 0V-128') +
    line('#b9c4c0', 2, 'M-62-84H62M-62-120H62') +
    line('#6d4c33', 8, 'M0 0Q8-50 0-96M0-90Q-30-112-60-112M0-90Q30-112 60-112') +
    leaves(dark, 36, 26, at('-52 -112 -150, -24 -110 -20, 6 -112 20, 34 -112 160, 56 -110 30')) +
    leaves(green, 32, 24, at('-56 -112 -10, -34 -112 40, -6 -110 -34, 24 -110 -14, 44 -112 10')) +
    fruits,
  stand: 'orchard',
})

/**
 * A positive length lets the ear hang from the tip of its stalk, as for 水稻 with 24; a negative one
 * makes it stand up, as for 小麦 with -24. `lean` moves its far end to the right.
 */
const ears = (color: string, width: number, length: number, lean: number) => dots(color, width, onStalks, length, lean)
/**
 * Adds a half transparent gleam, a fifth as wide as the berry and a fifth of its width up and to
 * the left. For a width of 20, the gleam is 4 wide and 4 off the middle in both directions.
 */
const berry = (color: string, width: number, points: readonly Point[]) =>
  dots(color, width, points) +
  dots(
    '#fff8',
    width / 5,
    points.map(([x, y]) => [x - width / 5, y - width / 5]),
  )
/**
 * Three bunches, each of three, two and one berries from the top down. Neighbours at the top are 8
 * apart, so a size of 12 makes them overlap into a dense bunch.
 */
const bunches = (color: string, berrySize: number) =>
  dots(
    color,
    berrySize,
    [-36, 0, 36].flatMap(
      (x) =>
        [
          [x - 8, -88],
          [x + 8, -88],
          [x, -86],
          [x - 5, -76],
          [x + 6, -76],
          [x, -65],
        ] as Point[],
    ),
  )

/** What the flowers of a plant are like, and where its fruits would hang. */
const sites = { tree: onTree, bush: onBush, climber: onVine }
/**
 * The yellow middles come second, on the same places, so that they lie on the petals.
 */
const blossom = (habit: keyof typeof sites, color: string) =>
  dots(color, 13, sites[habit]) + dots('#f5b82e', 4, sites[habit])

/** Draws a crop's plant at a stage. */
type Grower = (stage: 'flower' | 'fruit') => Plant
/**
 * Flowering trees get larger patches of blossom over the crown as well, and no fruits. A `tone`
 * left out is passed on as undefined, which lets the default of `tree` apply.
 */
const orchard =
  (fruit: string, flower = '#fff', tone?: string): Grower =>
  (stage) =>
    tree(stage === 'flower' ? blossom('tree', flower) + dots(flower, 17, moved(crown, 6, -14)) : fruit, tone)
/**
 * Roots are passed on only with the fruits, so a flowering field is not cut open. Crops harvested
 * from the soil, such as 花生 and 马铃薯, give an empty `fruit` and draw their harvest in `roots`.
 */
const bushy =
  (fruit: string, flower = '#fff', tone?: string, roots?: string): Grower =>
  (stage) =>
    bush(stage === 'flower' ? blossom('bush', flower) : fruit, tone, stage === 'fruit' ? roots : undefined)
/**
 * Blossoms take the places of `onVine` even where the fruits have places of their own, as with 番茄.
 */
const climbing =
  (fruit: string, flower = '#ffd52e', tone?: string): Grower =>
  (stage) =>
    climber(stage === 'flower' ? blossom('climber', flower) : fruit, tone)
/**
 * Ignores the stage, so "flower" and "fruit" look the same. Each call returns the same object,
 * which callers must not change.
 */
const always =
  (plant: Plant): Grower =>
  () =>
    plant

/**
 * The stripes of 南瓜 and 甜瓜 are drawn by hand to fit these two places, so moving a place means
 * redrawing them.
 */
const gourdSites: Point[] = at('-30 -16, 30 -14')
/**
 * Flowers have three places of their own, above the leaves. Unlike with `bushy`, roots are passed
 * on at both stages, so 红薯 is cut open in flower too.
 */
const creeping =
  (fruit: string, flower = '#ffd52e', roots?: string): Grower =>
  (stage) =>
    creeper(stage === 'flower' ? dots(flower, 14, at('-34 -26, 0 -30, 38 -24')) : fruit, green, roots)

/**
 * The round body reaches from 5 to 39 below the soil, since its middle is at 22 and its width 34.
 * The fine roots start just beneath it, and the pointed neck joins it to the leaves at 0 0.
 */
const bulb = (color: string, skin: string) =>
  line(skin, 3, 'M-8 40v10M0 42v12M8 40v10') + dots(color, 34, at('0 22')) + area(color, 'M-12 10Q0-4 0-8 0-4 12 10z')
/**
 * `length` is the depth of the tip. The top bulges to 2 above the soil, where the leaves begin;
 * 白萝卜 repeats that upper edge for its green shoulder, so the two must match.
 */
const taproot = (color: string, length: number) => area(color, `M-15 2Q-17 30 0 ${length} 17 30 15 2 0-6-15 2z`)

/**
 * The type demands an entry for each crop, so a new crop does not compile until it has a grower.
 * Most entries build their markup while the table is created, so the constants they use have to be
 * defined above it.
 */
const growers: Record<Crop, Grower> = {
  水稻: always(grain('#8aa83a', ears('#e9bd45', 8, 24, 12))),
  小麦: always(grain('#c9a23c', ears('#e3b04a', 9, -24, 2))),
  谷子: always(grain('#7fa044', ears('#dd9f3d', 12, 28, 14))),
  高粱: always(grain('#6f9a44', ears('#a8452d', 15, -20, 1))),
  玉米: always({
    shape:
      line(green, 7, 'M0 0V-130') +
      line('#d9b25a', 4, 'M0-128L-12-152M0-128V-158M0-128L12-152') +
      leaves(dark, 66, 14, at('0 -24 -56, 0 -40 58, 0 -92 -44, 0 -100 46')) +
      dots('#ffcf3d', 17, at('12 -74'), 26, -4) +
      leaves(light, 42, 16, at('6 -42 2, 6 -42 38')),
  }),
  向日葵: always({
    shape:
      line(green, 7, 'M0 0V-110') +
      leaves(dark, 48, 26, at('0 -30 -62, 0 -44 62, 0 -66 -60')) +
      leaves('#ffc629', 34, 15, fan(0, -118, 0, 40, 80, 120, 160, 200, 240, 280, 320)) +
      dots('#6d4526', 32, at('0 -118')),
  }),
  油菜籽: always(grain('#5fa044', dots('#ffd52e', 20, onStalks) + dots('#f4bd1d', 14, moved(onStalks, 6, 16)))),
  大豆: bushy(dots('#c9b85a', 8, onBush, 17, 4), '#d9b8ec'),
  绿豆: bushy(dots('#4f5a2a', 6, onBush, 22, 4), '#ffe27a', light),
  红豆: bushy(dots('#c98a55', 7, onBush, 20, 4), '#ffe27a'),
  花生: bushy(
    '',
    '#ffc629',
    light,
    line('#c9a36a', 2, 'M-6 0L-22 14M4 0L2 24M6 0L28 14') + dots('#ecc98a', 13, at('-24 18, 2 28, 28 18'), 13, -2),
  ),
  茶叶: always({
    shape:
      dots(dark, 56, at('-26 -26, 26 -26, 0 -32')) +
      leaves(
        light,
        20,
        10,
        [-44, -26, -8, 10, 28, 44].flatMap(
          (x) =>
            [
              [x, -46, -24],
              [x, -46, 24],
            ] as const,
        ),
      ),
  }),
  马铃薯: bushy(
    '',
    '#e6dcfa',
    green,
    line('#d8c39a', 2, 'M0 0L-26 22M0 0L2 34M0 0L28 20') +
      dots('#e5b568', 22, at('-28 24, 26 22'), 5, 6) +
      dots('#dba659', 22, at('0 38'), 3, 7),
  ),
  红薯: creeping(
    '',
    '#e3c4ee',
    line('#b98a6a', 2, 'M0 0V10') + area('#c4475f', 'M-6 6q-34 16-30 48 24-14 36-46zM4 6q30 14 30 46-26-12-36-44z'),
  ),

  番茄: climbing(berry('#e8392b', 21, at('-20 -28, -30 -44, 20 -40, 28 -56, -20 -74, 18 -88'))),
  黄瓜: climbing(dots('#8acb52', 11, onVine, 32) + dots('#ffd52e', 8, moved(onVine, 0, 38))),
  苦瓜: climbing(dots('#b6dc6a', 12, onVine, 26) + dots('#8fbf45', 4, onVine, 30)),
  丝瓜: climbing(dots('#86b04a', 10, onVine, 40) + dots('#ffd52e', 9, moved(onVine, 0, 46))),
  豌豆: climbing(dots('#9bd45c', 8, onVine, 20, 5), '#fff'),
  辣椒: bushy(each('#e5322b', onBush, 'q7-5 12 0 2 18-9 36-1-16-3-36')),
  甜椒: bushy(dots('#e5402b', 19, onBush, 8)),
  茄子: bushy(each('#6a3485', onBush.slice(0, 4), 'q5-5 10 0 3 12 6 22 0 14-11 14t-11-14q3-10 6-22'), '#c9a3ea'),
  // Fruits are strokes that run 22 to the left and 4 down from their places, and one flower stays
  // beside them.
  西葫芦: (stage) =>
    stage === 'flower'
      ? head(dark, green, dots('#ffc629', 18, at('-20 -24, 18 -20')))
      : head(dark, green, dots('#a9cf73', 16, at('-18 -12, 14 -10'), 4, -22) + dots('#ffc629', 12, at('26 -20'))),
  大白菜: always(
    head(
      '#7cb84c',
      '#a5d468',
      dots('#e9f6c4', 46, at('0 -26'), -8) + line('#fff', 4, 'M0-4V-46M-10-6Q-16-24-12-40M10-6Q16-24 12-40'),
    ),
  ),
  生菜: always(head('#5fae3f', '#8fd04f', dots('#c8ec86', 24, at('-10 -18, 10 -18, 0 -28')))),
  菠菜: always(head('#256b35', '#358a3f', leaves('#48a04a', 40, 20, at('0 0 -8, 0 0 14')))),
  西兰花: always(head('#3f8a58', '#5aa56c', dots('#1f7a4c', 26, at('-14 -30, 14 -30, 0 -40')))),
  花椰菜: always(
    head(
      '#4f9452',
      '#76b565',
      dots('#fffbe8', 25, at('-14 -28, 14 -28, 0 -38')) + dots('#e9dfba', 3, at('-10 -30, 4 -40, 12 -26')),
    ),
  ),
  胡萝卜: always(blades(light, 10, taproot('#f5842e', 62))),
  白萝卜: always(
    blades(green, 18, taproot('#fbfbf4', 70) + area('#b5d98a', 'M-15 2Q-16 8-15 14 0 18 15 14 16 8 15 2 0-6-15 2z')),
  ),
  大蒜: always(blades('#6fb35a', 7, bulb('#f7eef3', '#d9c9a3'))),
  洋葱: always(blades('#5aa562', 6, bulb('#b5527a', '#d9c9a3'))),
  大葱: always(blades('#57a75a', 7, dots('#fbfbf0', 14, at('0 2'), 42))),
  韭菜: always(blades('#4fae49', 5)),
  芹菜: always(head('#3f9b3a', '#a8d873', leaves('#5db54a', 66, 22, at('0 0 -14, 0 0 12')))),
  生姜: always(blades(light, 9, dots('#e0b268', 20, at('-20 20, 0 14, 18 22'), 8, 4))),
  南瓜: creeping(dots('#f08a2c', 34, gourdSites, 0.1, 8) + line('#c9661a', 3, 'M-28-31q-8 14 0 30M34-29q8 14 0 30')),
  冬瓜: creeping(dots('#6fa578', 30, gourdSites, 0.1, 26)),
  香菇: always({
    shape:
      dots('#8a6a4c', 40, at('-38 -20'), 0.1, 76) +
      dots('#fdf3e2', 8, at('-36 -42, -4 -44, 28 -42, -20 -20, 14 -20'), 8) +
      dots('#7a4632', 12, at('-44 -46, -12 -49, 20 -46, -28 -25, 6 -25'), 0.1, 16),
  }),
  平菇: always({
    shape:
      dots('#e6e2d4', 40, at('-38 -20'), 0.1, 76) +
      dots('#8f8a86', 14, at('-52 -46, -26 -52, 2 -48, 28 -50, -36 -28, 10 -28'), 0.1, 14) +
      dots('#b9b3ac', 6, at('-50 -42, -24 -48, 4 -44, 30 -46, -34 -24, 12 -24'), 0.1, 10),
  }),

  苹果: orchard(berry('#e0322f', 18, onTree), '#ffdfe8'),
  梨: orchard(dots('#e3cf5c', 10, onTree, 9) + dots('#e3cf5c', 17, moved(onTree, 0, 10))),
  桃: orchard(berry('#ff8f7a', 19, onTree), '#ff9fc0'),
  杏: orchard(berry('#ffb43c', 16, onTree), '#ffe3ea'),
  李子: orchard(berry('#8a3a80', 16, onTree)),
  枣: orchard(dots('#a83f28', 11, onTree, 6), '#f2eb9a'),
  柿子: orchard(berry('#ff8a2b', 20, onTree), '#f5efc0'),
  樱桃: orchard(
    line('#7fae4a', 2, onTree.map(([x, y]) => `M${x - 6} ${y}l6-12 6 12`).join('')) +
      dots(
        '#d81f33',
        11,
        onTree.flatMap(
          ([x, y]) =>
            [
              [x - 6, y],
              [x + 6, y],
            ] as Point[],
        ),
      ),
    '#ffe3ec',
  ),
  柑橘: orchard(berry('#ff8f1f', 17, onTree), '#fff', '#3a8f42'),
  柠檬: orchard(dots('#ffdf3d', 14, onTree, 7), '#fff', '#3a8f42'),
  芒果: orchard(dots('#ffb02e', 15, onTree, 9, 3), '#f5e6a0', '#3a8f42'),
  板栗: orchard(dots('#b5b84a', 20, onTree) + dots('#7a4526', 8, onTree), '#f2ebb0'),
  葡萄: always(trellis(bunches('#6b3f94', 12))),
  猕猴桃: always(trellis(dots('#8f6a3f', 15, at('-44 -92, -26 -86, -4 -92, 14 -84, 36 -92, 50 -84'), 7))),
  // The fruits are added to the flowering plant, not put in place of its flowers, so both stages
  // share one rosette.
  草莓: (stage) => {
    // Petals and yellow middles repeat the same places; change both lists together.
    const rosette = head(dark, green, dots('#fff', 11, at('-8 -38, 24 -34')) + dots('#f5c52e', 4, at('-8 -38, 24 -34')))
    // Each place is the upper left corner of a fruit and not its middle: the outline goes 20 to
    // the right, then down to a tip 20 below, and back to where it began.
    const fruit = each('#e5283a', at('-46 -18, -22 -14, 6 -16, 28 -20'), 'q10-8 20 0 0 14-10 20-10-6-10-20')
    // Only the shape is carried over to the fruiting plant, which is enough as long as `head` sets
    // neither `roots` nor `stand`.
    return stage === 'flower' ? rosette : { shape: rosette.shape + fruit }
  },
  蓝莓: bushy(
    dots(
      '#4a5fae',
      12,
      onBush.flatMap(
        ([x, y]) =>
          [
            [x, y],
            [x + 11, y + 4],
            [x + 4, y + 12],
          ] as Point[],
      ),
    ),
  ),
  西瓜: creeping(
    dots('#8fd05f', 46, at('-26 -20'), 0.1, 10) + line('#2f7a35', 5, 'M-35-40q-10 20 0 40M-21-42v44M-7-40q10 20 0 40'),
  ),
  甜瓜: creeping(
    dots('#e3d98a', 28, gourdSites, 0.1, 5) +
      line('#b5a85a', 2, 'M-30-28q-8 12 0 26M-24-28q6 12 0 26M30-26q-8 12 0 26M36-26q6 12 0 26'),
  ),
  火龙果: always({
    shape:
      line('#b5a48a', 12, 'M0 0V-90') +
      line('#3f8f4a', 11, 'M0-92Q-40-120-48-50M0-92Q40-120 48-50M0-94Q-18-124-26-66M0-94Q18-124 26-66') +
      dots('#e8347a', 19, at('-48 -44, 26 -58, 48 -42'), 6),
    stand: 'orchard',
  }),
  香蕉: always({
    shape:
      area('#8fae5a', 'M-9 0-6-90H6L9 0z') +
      leaves(dark, 70, 15, at('0 -88 -100, 0 -88 100, 0 -88 -22, 0 -88 26')) +
      leaves(green, 76, 15, at('0 -88 -64, 0 -88 64, 0 -88 2')) +
      dots('#ffd43d', 8, at('12 -82, 20 -80, 28 -82, 14 -66, 22 -64'), 12, 2),
    stand: 'orchard',
  }),
  椰子: always({
    shape:
      line('#a5835c', 10, 'M0 0Q10-70 2-130') +
      leaves(green, 72, 16, fan(2, -130, -112, -72, -32, 12, 56, 96, 124)) +
      dots('#8a5c36', 17, at('-8 -122, 12 -120, 2 -112')),
    stand: 'orchard',
  }),
  菠萝: always({
    shape:
      leaves('#4f8f5a', 62, 9, fan(0, 0, -74, -50, -26, 26, 50, 74)) +
      dots('#e8a33d', 32, at('0 -48'), 14) +
      line('#b5762a', 2, 'M-14-56L14-32M-14-40L10-22M14-56L-14-32M14-40L-10-22') +
      leaves(green, 28, 8, fan(0, -60, -30, 0, 30)),
  }),

  玫瑰: always(bush(dots('#e0263f', 20, moved(onBush, 0, -24)) + dots('#a8152c', 8, moved(onBush, 0, -24)))),
  郁金香: always({
    shape:
      line(green, 4, 'M-26 0V-50M0 0V-62M26 0V-50') +
      leaves(green, 44, 10, at('-26 0 -16, 0 0 14, 0 0 -16, 26 0 16')) +
      area(
        '#f0569a',
        at('-26 -48, 0 -60, 26 -48')
          .map(([x, y]) => `M${x - 12} ${y - 22}l6 6 6-10 6 10 6-6q4 26-12 26t-12-26`)
          .join(''),
      ),
  }),
  荷花: always({
    shape:
      area('#3f9f6a', 'M-60-2a30 9 0 1 0 60 0a30 9 0 1 0-60 0M6 6a28 8 0 1 0 56 0a28 8 0 1 0-56 0') +
      line('#3f8f4a', 4, 'M0 4V-50') +
      leaves('#f584b4', 38, 18, at('0 -46 -62, 0 -46 62, 0 -46 -30, 0 -46 30')) +
      leaves('#ffb5d3', 38, 18, at('0 -46 0')),
  }),
  菊花: always(bush(dots('#ffc629', 22, moved(onBush, 0, -22)) + dots('#e88a1d', 9, moved(onBush, 0, -22)))),
  苜蓿: always(bush(dots('#9a6ad0', 9, moved(onBush, 0, -28), 12), light)),
}

/** What grows in a picture though it is no single crop's plant with something to harvest. */
const others = {
  // Entries are functions so that nothing is drawn until it is asked for; `thingAt` may have to
  // read a large icon set.
  seedling: () => seedling,
  // Borrows the flowering 草莓, whatever stage the caller asked for.
  blossom: () => growers.草莓('flower'),
  'potted-plant': () => ({ shape: thingAt('potted-plant', { x: -45, y: -82, size: 90 }) }),
} satisfies Record<string, () => Plant>

/** What can stand in rows: a crop, by the icon that draws what is harvested of it, or one of the others. */
export type Planted = (typeof crops)[Crop] | keyof typeof others

/**
 * Turns `crops` around, from icon to crop. Icons have to be unique: if two crops shared one, the
 * later would win and the earlier could not be drawn.
 */
const cropOf = Object.fromEntries(Object.entries(crops).map(([crop, icon]) => [icon, crop as Crop]))

/**
 * Without a stage the plant is shown ready for harvest. The result may be an object shared with
 * other drawings, so treat it as read only.
 */
export function plantOf(name: Planted, stage: Stage = 'fruit'): Plant {
  // Looked up before the crops, so a name found here wins over a crop's icon, and the stage has no
  // effect.
  if (name in others) return others[name as keyof typeof others]()
  // Seedlings are dealt with first because growers accept only the two later stages. The "!" rests
  // on `Planted`: what is not in `others` must be a crop's icon, and for another name there would
  // be no grower to call.
  return stage === 'seedling' ? seedling : growers[cropOf[name]!](stage)
}
