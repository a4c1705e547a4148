/*
 * Maps the icon paths of the registers to drawn dishes, each with a symbol and colour.
 */
import { dish, type Pictures } from '../../pictures/drawings'

export const pictures: Pictures = {
  // The four registers
  'icon/farming.png': dish('seedling', 'green'),
  'icon/insect.png': dish('bucket', 'orange'),
  'icon/Naturaldisasters.png': dish('lotion-bottle', 'blue'),
  'icon/zhuisuchanpin.png': dish('factory', 'blue'),
}
