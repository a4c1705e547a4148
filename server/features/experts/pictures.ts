import { dish, type Pictures } from '../../pictures/drawings'
import { field, greenhouse, inGreenhouse } from '../../pictures/landscapes'

export const pictures: Pictures = {
  // The neighbours of the demo farmer
  'upload/li-xiulan.png': dish('woman-farmer-light', 'orange'),
  'upload/zhang-dayong.png': dish('man-farmer-medium', 'blue'),
  'upload/zhao-yumei.png': dish('woman-medium-light', 'violet'),
  'upload/sun-laogen.png': dish('old-man-light', 'green'),

  // What they photographed
  'post-strawberries.jpg': inGreenhouse('strawberry'),
  'post-strawberry-field.jpg': field('strawberry'),
  'post-basket.jpg': field('basket'),
  'post-greenhouse.jpg': greenhouse,
  'post-tomato-leaves.jpg': field('leafy-green'),
  'post-tomato-row.jpg': inGreenhouse('tomato'),
  'post-cucumbers.jpg': inGreenhouse('cucumber'),
}
