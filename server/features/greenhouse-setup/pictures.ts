import { nothingHere, sign, tile, wordmark, type Pictures } from '../../pictures/drawings'
import { banner, greenhouse, inGreenhouse } from '../../pictures/landscapes'

export const pictures: Pictures = {
  // The greenhouse front's list: its head, its cards with and without a controller, and when it is empty
  'greenhouse/banner.png': banner('blue', 'greenhouse'),
  'greenhouse/logo.png': wordmark('青庐', 'greenhouse'),
  'greenhouse/name.png': sign('greenhouse', '#12a48a'),
  'greenhouse/open.png': tile('chevron-right', 'teal', 48),
  'greenhouse/bind.png': tile('link', 'grey', 48),
  'greenhouse/add.png': tile('plus', 'teal', 48),
  'static/greenhouse/none.png': nothingHere('greenhouse'),

  // Creating a greenhouse, and what it shows when its owner has no picture of it
  'greenhouse/controller.png': tile('cpu', 'teal', 48),
  'greenhouse/fertigation.png': tile('sprout', 'teal', 48),
  'greenhouse/new.png': greenhouse,
  'greenhouse/new-inside.png': inGreenhouse('seedling'),

  // The demo farmer's greenhouses
  'greenhouse/tomatoes.png': inGreenhouse('tomato'),
  'greenhouse/strawberries.png': inGreenhouse('strawberry'),
  'greenhouse/cucumbers.png': inGreenhouse('cucumber'),
  'greenhouse/seedlings.png': inGreenhouse('seedling'),
}
