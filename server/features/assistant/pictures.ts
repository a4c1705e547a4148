/*
 * Assigns a drawing to each picture path of this feature, for `loadPictures` to collect.
 */
import { dish, thing, tile, type Pictures } from '../../pictures/drawings'

export const pictures: Pictures = {
  'guide/voice.png': tile('mic', 'teal', 48),
  'index/Check_the_channel.png': thing('farmer'),

  'services/friends.png': dish('red-envelope', 'red'),
  'services/asking.png': dish('red-question-mark', 'violet'),
}
