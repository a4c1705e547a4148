import { dish, type Pictures } from '../../pictures/drawings'
import { inGreenhouse } from '../../pictures/landscapes'

export const pictures: Pictures = {
  'task/watering.png': dish('droplet', 'blue'),
  'task/fertilizing.png': dish('test-tube', 'violet'),
  'task/pruning.png': dish('scissors', 'orange'),
  'task/weeding.png': dish('herb', 'green'),
  'task/scouting.png': dish('magnifying-glass-tilted-left', 'red'),
  'task/harvesting.png': dish('basket', 'orange'),

  // What the demo farmer photographed
  'task-pruned-tomatoes.jpg': inGreenhouse('tomato'),
}
