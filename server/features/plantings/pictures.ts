import { sign, thing, type Pictures } from '../../pictures/drawings'
import { inGreenhouse } from '../../pictures/landscapes'
import { crops } from '../../pictures/crops'
import { photoOf } from './demo'

export const pictures: Pictures = {
  'icon/icon_planting.png': thing('seedling'),
  'icon/dikuaixinxi.png': sign('map', '#fff'),

  // Below the list of plantings, whose own is marked
  'plant/plantlist.png': sign('sprout', '#127a67'),
  'plant/overview.png': sign('chart-bar-big'),
  'plant/myporduct.png': sign('package'),
  'plant/biaozhun.png': sign('clipboard-list'),
  'plant/lishi.png': sign('rotate-ccw-clock'),

  // What the demo farmer photographed
  ...Object.fromEntries(
    (['番茄', '草莓', '黄瓜', '辣椒', '生菜'] as const).map((crop) => [photoOf(crop), inGreenhouse(crops[crop])]),
  ),
}
