/*
 * Binds the image paths of the planting screens to drawings composed from shared helpers: signs,
 * things, a banner, a field and greenhouse scenes. Most paths are written out, while those of the
 * demo farmer's photos are computed from crop and stage and spread into the same record.
 */
import { sign, svg, thing, type Pictures } from '../../pictures/drawings'
import { banner, field, inGreenhouse } from '../../pictures/landscapes'
import { crops } from '../../pictures/crops'
import { photoOf } from './demo'

/** The stamp on a planting that is over. */
const completed = () =>
  svg(
    130,
    130,
    '<g transform="rotate(-18 65 65)" fill="none" stroke="#127a67" opacity=".75">',
    '<circle cx="65" cy="65" r="56" stroke-width="4"/><circle cx="65" cy="65" r="47" stroke-width="1.5"/>',
    '<text x="65" y="74" fill="#127a67" stroke="none" font-family="sans-serif" font-size="26" font-weight="600" text-anchor="middle">已完成</text>',
    '</g>',
  )

/**
 * The spread adds four entries for each of the five crops, 20 in all: a greenhouse without a crop
 * for 'soil', and one scene per stage. Taking the keys from photoOf keeps them equal to the paths
 * that the demo uses.
 */
export const pictures: Pictures = {
  'icon/icon_planting.png': thing('seedling'),
  'icon/dikuaixinxi.png': sign('map', '#fff'),

  'image/icon_complete2.png': completed,

  'my/calculator/calculator.png': banner('green', 'abacus', 'money-bag'),

  // Below the list of plantings, whose own is marked
  'plant/plantlist.png': sign('sprout', '#127a67'),
  'plant/overview.png': sign('chart-bar-big'),
  'plant/myporduct.png': sign('package'),
  'plant/biaozhun.png': sign('clipboard-list'),
  'plant/lishi.png': sign('rotate-ccw-clock'),

  // The draft of another list
  'plantList/header.png': field('tomato'),
  'plantList/sun.png': thing('sun'),
  'plantList/cloud.png': thing('sun-behind-cloud'),

  // What the demo farmer photographed
  ...Object.fromEntries(
    (['番茄', '草莓', '黄瓜', '辣椒', '生菜'] as const).flatMap((crop) => [
      [photoOf(crop, 'soil'), inGreenhouse()],
      ...(['seedling', 'flower', 'fruit'] as const).map((stage) => [
        photoOf(crop, stage),
        inGreenhouse(crops[crop], stage),
      ]),
    ]),
  ),
}
