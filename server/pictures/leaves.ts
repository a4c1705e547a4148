/*
 * Builds, for each crop, the part that plantPart hands out as its leaf. An edge is a function from
 * angle to radius, and the table nests such functions: a base shape inside, lobes and teeth around
 * it that scale its radius. The helpers then measure the finished edge to place the middle vein
 * and, on broad leaves, the side veins and the stalk. Skins are put together once, when the module
 * loads, while outlines stay functions for the caller to sample.
 */
import type { Crop } from './crops'
import { ellipse, hearted, lobed, pointAt, strip, tapered, toothed, type Outline, type PlantPart } from './outlines'

type Tones = PlantPart['tones']

const { PI, abs, cos, max } = Math

/**
 * The pieces start with their own M and so join without a separator. They share one path because a
 * stroke paints its overlaps once; separate half-clear paths would look brighter where veins meet.
 */
const nerves = (paths: string[], tone = '#cfe9a0') =>
  `<path fill="none" stroke="${tone}" stroke-opacity=".7" stroke-width="4" stroke-linecap="round" d="${paths.join('')}"/>`

/**
 * y grows downwards, so the stalk's end at PI gets a plus and the tip at 0 a minus. For 番茄 the
 * edge lies 228 below and 319.2 above the middle, which gives a line from about 223 to -300.
 */
const midrib = (outline: Outline) => `M0 ${outline(PI) * 0.98}L0 ${-outline(0) * 0.94}`

/** Veins run from the middle one to the edge, as many on each side; on a palm they spread from the stalk. */
function veins(outline: Outline, pairs: number, fromStalk = false): string {
  // Measured on the edge itself, as notches pull it in: for 南瓜 the height of 255 shrinks to 168.3
  // here, and its veins spread from 0.7 of that, written as 118.
  const stalk = outline(PI)
  const paths = [midrib(outline)]
  for (let pair = 1; pair <= pairs; pair++) {
    // The extra 0.7 keeps the last pair off PI, where x would be 0 and the vein would lie on the
    // middle one. With 5 pairs the angles run from about 32 to 158 degrees.
    const angle = (pair / (pairs + 0.7)) * PI
    const { x, y } = pointAt(outline(angle) * 0.9, angle)
    // The further out a side vein ends, the lower it leaves the middle one: an end at 200 0 starts
    // at 124. Its control point is then 90 74.4, slightly below the straight line, so the vein
    // bows towards the stalk.
    const start = fromStalk ? stalk * 0.7 : y + abs(x) * 0.62
    // Mirroring x is enough only because these outlines have the same radius at an angle and at
    // its negative.
    for (const side of [x, -x])
      paths.push(`M0 ${start.toFixed(0)}Q${side * 0.45} ${start * 0.6 + y * 0.4} ${side} ${y}`)
  }
  return nerves(paths)
}

/**
 * Starts inside the leaf, at 0.9 of the way to the edge, so that no gap shows where they meet; the
 * leaf in front covers the overlap.
 */
const stalk = (outline: Outline, tone = '#7faa4c') =>
  `<path fill="none" stroke="${tone}" stroke-width="15" stroke-linecap="round" d="M0 ${outline(PI) * 0.9}q-8 70-60 150"/>`

function leaf(rounded: Outline, tones: Tones, pairs: number, fromStalk?: boolean): PlantPart {
  // Pulls the tip out to a point: 12 percent longer at angle 0, about 3 at 15 degrees, next to
  // nothing at 30. The even power turns a negative cosine positive, so without max the stalk's end
  // would grow a point too.
  const outline: Outline = (angle) => rounded(angle) * (1 + 0.12 * max(0, cos(angle)) ** 40)
  return { outline, tones, turn: 38, behind: stalk(outline), skin: veins(outline, pairs, fromStalk) }
}

/** Of a grass or an onion: long and narrow, with veins that run along it. */
function blade(width: number, tones: Tones): PlantPart {
  // No share is 0, as midrib draws the middle. The outer lines end at 0.49 of the width, just
  // inside the ellipse, which measures 0.494 of it at y 300; a larger share would cross the edge.
  const lines = [-0.7, -0.35, 0.35, 0.7].map(
    (share) => `M${share * width * 0.5}-290Q${share * width * 1.1} 0 ${share * width * 0.7} 300`,
  )
  const outline = ellipse(width, 345)
  return { outline, tones, turn: 62, skin: nerves([midrib(outline), ...lines]) }
}

/** Of a cabbage: its middle vein is a broad white rib. */
function ribbed(rounded: Outline, tones: Tones): PlantPart {
  const plain = leaf(rounded, tones, 7)
  // Its foot stands on the leaf's edge, since the point that leaf adds changes nothing at PI. Its
  // top stays below the tip: at 228 for 大白菜, whose rounded height is 285.
  const rib = `<path fill="#f1f6e0" opacity=".85" d="M-34 ${rounded(PI)}Q-12 0 0 ${-rounded(0) * 0.8}Q12 0 34 ${rounded(PI)}z"/>`
  return { ...plain, skin: plain.skin + rib }
}

/** The hat of a mushroom, seen from above. */
const hat = (outline: Outline, tones: Tones): PlantPart => ({
  outline,
  tones,
  skin: '<g fill="none" stroke="#fff" stroke-width="5" opacity=".22"><path d="M-170-90q60 50 40 130M-40-170q30 70-10 130M90-150q-10 70 50 110M60 60q50 10 80 70M-100 90q50 0 70 60"/></g>',
})

/** The part of a plant that shows spots best, held in a hand. */
export const leaves: Record<Crop, PlantPart> = {
  番茄: leaf(toothed(tapered(225, 285, 0.3), 13, 0.2), ['#86c452', '#3c8437'], 5),
  黄瓜: leaf(toothed(lobed(ellipse(262, 250), 5, 0.09), 40, 0.05), ['#8ecb55', '#418a3a'], 3, true),
  辣椒: leaf(tapered(170, 268, 0.34), ['#78bf4b', '#2f7c36'], 6),
  草莓: leaf(toothed(tapered(238, 245, 0.02), 24, 0.12), ['#7dbb4f', '#35783a'], 7),
  葡萄: leaf(toothed(lobed(ellipse(268, 252), 5, 0.15), 30, 0.09), ['#98cb5b', '#4b8d3c'], 3, true),
  梨: leaf(toothed(tapered(190, 262, 0.24), 60, 0.03), ['#7cc04f', '#338039'], 8),
  樱桃: leaf(toothed(tapered(160, 272, 0.12), 44, 0.07), ['#84c350', '#3a8638'], 9),
  苹果: leaf(toothed(tapered(205, 255, 0.16), 50, 0.05), ['#80bd55', '#37803e'], 6),
  西瓜: leaf(lobed(tapered(240, 262, 0.2), 7, 0.2), ['#8fc06a', '#457f4a'], 5),

  甜椒: leaf(tapered(188, 268, 0.3), ['#78bf4b', '#2f7c36'], 6),
  茄子: leaf(lobed(tapered(222, 275, 0.22), 7, 0.05), ['#7fae62', '#3f7345'], 6),
  西葫芦: leaf(toothed(lobed(ellipse(268, 255), 5, 0.14), 40, 0.06), ['#8fc463', '#3f8145'], 3, true),
  丝瓜: leaf(toothed(lobed(ellipse(265, 250), 7, 0.12), 35, 0.06), ['#84c052', '#38803a'], 4, true),
  苦瓜: leaf(toothed(lobed(ellipse(268, 258), 7, 0.22), 28, 0.05), ['#98d05a', '#4c9440'], 3, true),
  冬瓜: leaf(toothed(lobed(ellipse(270, 250), 5, 0.08), 36, 0.04), ['#8abf5c', '#3c7d42'], 3, true),
  南瓜: leaf(toothed(hearted(ellipse(272, 255)), 30, 0.03), ['#86bd5a', '#3b7b40'], 4, true),
  甜瓜: leaf(toothed(hearted(ellipse(255, 240)), 36, 0.04), ['#94cb5d', '#478d40'], 3, true),

  生菜: leaf(toothed(ellipse(248, 268), 19, 0.1), ['#c4e873', '#78bb3c'], 6),
  菠菜: leaf(tapered(175, 288, 0.38), ['#62b04a', '#226a32'], 5),
  大白菜: ribbed(toothed(tapered(238, 285, -0.08), 25, 0.05), ['#b2dc72', '#62a845']),
  芹菜: leaf(toothed(lobed(ellipse(250, 245), 3, 0.24), 21, 0.08), ['#8ecb52', '#3f8b39'], 3, true),
  韭菜: blade(46, ['#6fb556', '#2a7236']),
  大葱: blade(88, ['#86bd7c', '#2f7050']),
  西兰花: ribbed(toothed(tapered(190, 298, -0.05), 17, 0.05), ['#86b99a', '#417c64']),
  花椰菜: ribbed(tapered(198, 295, -0.05), ['#9cc79a', '#528a66']),
  油菜籽: ribbed(lobed(tapered(200, 285, -0.2), 7, 0.06), ['#93c97a', '#438849']),
  胡萝卜: leaf(lobed(tapered(220, 292, 0.25), 17, 0.26), ['#86c452', '#3a8438'], 8),
  白萝卜: ribbed(lobed(tapered(178, 292, -0.25), 11, 0.12), ['#8cc659', '#3f8a3c']),
  马铃薯: leaf(tapered(195, 262, 0.24), ['#79b651', '#34753b'], 6),
  红薯: leaf(hearted(tapered(235, 250, 0.36)), ['#84bf55', '#3b813f'], 5, true),
  生姜: blade(96, ['#8ecb58', '#3b8a3d']),
  大蒜: blade(84, ['#8fc384', '#3d7d58']),
  洋葱: blade(78, ['#8cc080', '#37764f']),
  香菇: hat(ellipse(262, 232), ['#c1936a', '#6f4a2c']),
  平菇: hat(lobed(ellipse(275, 225), 3, 0.05), ['#d5cfc3', '#8e877b']),

  豌豆: leaf(ellipse(192, 245), ['#a3d478', '#549a4f'], 6),
  大豆: leaf(tapered(198, 262, 0.26), ['#86c452', '#3c8437'], 6),
  绿豆: leaf(tapered(208, 255, 0.3), ['#8cc857', '#3e873b'], 5),
  红豆: leaf(lobed(tapered(208, 255, 0.28), 3, 0.04), ['#86c055', '#3a803c'], 5),
  花生: leaf(tapered(172, 248, -0.14), ['#80c050', '#357f38'], 8),
  苜蓿: leaf(toothed(tapered(150, 245, -0.16), 40, 0.03), ['#7fc060', '#35804a'], 10),

  小麦: blade(80, ['#9bcf5c', '#478f3f']),
  玉米: blade(112, ['#93cd52', '#3c8b39']),
  水稻: blade(78, ['#a4d65f', '#4f9a41']),
  谷子: blade(88, ['#98cc59', '#448b3d']),
  高粱: blade(106, ['#8cc456', '#3a813b']),
  向日葵: leaf(toothed(hearted(tapered(238, 268, 0.28)), 34, 0.04), ['#80bb54', '#377a3d'], 5, true),

  桃: leaf(toothed(tapered(98, 318, 0.1), 70, 0.03), ['#86c654', '#38863a'], 12),
  杏: leaf(toothed(tapered(226, 245, 0.24), 50, 0.04), ['#88c555', '#3b873b'], 6),
  李子: leaf(toothed(tapered(158, 268, -0.06), 48, 0.04), ['#82c052', '#36803a'], 8),
  枣: leaf(toothed(tapered(162, 262, 0.28), 36, 0.04), ['#76bd4a', '#2c7b35'], 2, true),
  蓝莓: leaf(tapered(166, 252, 0.08), ['#84bb66', '#3a784a'], 7),
  猕猴桃: leaf(toothed(hearted(ellipse(258, 245)), 60, 0.02), ['#88bf58', '#3c7f40'], 6),
  柿子: leaf(tapered(205, 270, 0.1), ['#76b54a', '#2d7336'], 7),
  板栗: leaf(toothed(tapered(138, 305, 0.08), 30, 0.08), ['#80bc50', '#36783a'], 14),

  柑橘: leaf(tapered(158, 268, 0.1), ['#62ac48', '#1f6a33'], 8),
  柠檬: leaf(toothed(tapered(168, 262, 0.08), 50, 0.02), ['#78b94c', '#2e7737'], 8),
  芒果: leaf(tapered(96, 325, 0.06), ['#62a94a', '#1f6633'], 15),
  香蕉: leaf(ellipse(178, 335), ['#94cf56', '#3f8f3c'], 19),
  菠萝: blade(92, ['#8fb77a', '#3e7253']),
  椰子: blade(80, ['#a0c95c', '#4b8a3e']),
  // It has no leaves, but stems with thorns.
  火龙果: {
    outline: strip(125),
    tones: ['#86c04f', '#36783a'],
    turn: 20,
    skin: '<path fill="none" stroke="#cfe9a0" stroke-width="9" opacity=".55" d="M0-330V330"/><g fill="#8a6a3c"><circle cx="-108" cy="-210" r="8"/><circle cx="-108" cy="-40" r="8"/><circle cx="-108" cy="130" r="8"/><circle cx="108" cy="-130" r="8"/><circle cx="108" cy="50" r="8"/><circle cx="108" cy="220" r="8"/></g>',
  },

  玫瑰: leaf(toothed(tapered(198, 250, 0.14), 34, 0.06), ['#7ab552', '#31723a'], 7),
  菊花: leaf(toothed(lobed(tapered(208, 275, -0.06), 7, 0.16), 28, 0.05), ['#86ad68', '#42704a'], 5),
  郁金香: blade(125, ['#9cc993', '#4a8466']),
  荷花: leaf(ellipse(285, 268), ['#8cc66a', '#3f8552'], 7, true),
  茶叶: leaf(toothed(tapered(138, 288, 0.08), 44, 0.03), ['#66ab46', '#236830'], 9),
}
