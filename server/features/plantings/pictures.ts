import type { Pictures } from '../../pictures/drawings'
import { inGreenhouse } from '../../pictures/landscapes'
import { crops } from '../../pictures/crops'
import { photoOf } from './demo'

/** What the demo farmer photographed. */
export const pictures: Pictures = Object.fromEntries(
  (['番茄', '草莓', '黄瓜', '辣椒', '生菜'] as const).map((crop) => [photoOf(crop), inGreenhouse(crops[crop])]),
)
