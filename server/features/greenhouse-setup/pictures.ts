import type { Pictures } from '../../pictures/drawings'
import { inGreenhouse } from '../../pictures/landscapes'

export const pictures: Pictures = {
  // The demo farmer's greenhouses
  'greenhouse/tomatoes.png': inGreenhouse('tomato'),
  'greenhouse/strawberries.png': inGreenhouse('strawberry'),
  'greenhouse/cucumbers.png': inGreenhouse('cucumber'),
  'greenhouse/seedlings.png': inGreenhouse('seedling'),
}
