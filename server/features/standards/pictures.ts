/*
 * Maps the picture paths of this feature to drawings. Farm work, crop classes and the nine crops
 * get their paths computed from the lists that name them, while the fixed paths of icons and empty
 * pages are written out. Several stage icons reuse the drawings of farm work, so changing one of
 * those changes both.
 */
import { nineCrops, tilePicture } from '../../../src/features/standards/nineCrops'
import { crops } from '../../pictures/crops'
import { dish, nothingHere, thing, type Drawing, type Pictures, type Tint } from '../../pictures/drawings'
import { operationIcon } from './dictionaries'

/** What the kinds of farm work look like. */
const work: Record<string, Drawing> = {
  sowing: dish('seedling', 'green'),
  planting: dish('potted-plant', 'green'),
  watering: dish('droplet', 'blue'),
  fertilizing: dish('test-tube', 'violet'),
  spraying: dish('lotion-bottle', 'teal'),
  pruning: dish('scissors', 'orange'),
  thinning: dish('pinching-hand', 'orange'),
  tying: dish('thread', 'teal'),
  bagging: dish('shopping-bags', 'orange'),
  pollinating: dish('honeybee', 'orange'),
  lighting: dish('sun', 'orange'),
  ventilating: dish('wind-face', 'blue'),
  warming: dish('thermometer', 'red'),
  harvesting: dish('basket', 'orange'),
  scouting: dish('magnifying-glass-tilted-left', 'red'),
  trapping: dish('mosquito', 'red'),
  releasing: dish('lady-beetle', 'green'),
  cleaning: dish('broom', 'grey'),
  painting: dish('paintbrush', 'grey'),
  tilling: dish('tractor', 'green'),
  mulching: dish('scroll', 'grey'),
  weeding: dish('herb', 'green'),
}

/** The catalogue's upper classes, in their order. */
const classes: [thing: string, tint: Tint][] = [
  ['leafy-green', 'green'],
  ['grapes', 'violet'],
  ['sheaf-of-rice', 'orange'],
  ['blossom', 'red'],
]

/**
 * Keys have no leading slash, which is why slice(1) takes the first character off the operation
 * icons. Classes are numbered from 1 by their order, so the first becomes plant/1.png and moving
 * an entry changes its picture. A later key replaces an equal earlier one. The exclamation marks
 * silence the compiler, so a kind of work that is renamed above has to be renamed here too.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(Object.entries(work).map(([name, draw]) => [operationIcon(name).slice(1), draw])),
  ...Object.fromEntries(classes.map((look, place) => [`plant/${place + 1}.png`, dish(...look)])),

  ...Object.fromEntries(nineCrops.map((crop) => [tilePicture(crop), thing(crops[crop.name])])),

  // A sample of a planting's stages
  'icon/zhunbeiqi.png': work.tilling!,
  'icon/huanmiaoqi.png': work.planting!,
  'icon/kaihuaqi.png': work.pollinating!,
  'icon/jieguoqi.png': work.pruning!,
  'icon/caishouqi.png': work.harvesting!,
  'icon/tianjiaqi.png': dish('plus', 'grey'),

  // The wizard: no plots yet, no standards yet, and a new planting
  'nodataImg/noCommonUse.png': nothingHere('seedling'),
  'tabbar/zhongzhibiaozhun.png': nothingHere('clipboard'),
  'img/plant/z3.png': thing('party-popper'),
}
