import { dish, sign, type Pictures } from '../../pictures/drawings'
import { field, greenhouse, inGreenhouse } from '../../pictures/landscapes'

const theme = '#12a48a'

export const pictures: Pictures = {
  // What can be done with a post: not done yet, and done
  'icon/dianzanqian.png': sign('thumbs-up'),
  'icon/dianzanhou.png': sign('thumbs-up', theme),
  'icon/pinglunqian.png': sign('message-circle-more'),
  'icon/pinglunhou.png': sign('message-circle-more', theme),
  'icon/fasong.png': sign('send', theme),

  // Whoever has no picture of their own
  'denglu.png': dish('farmer', 'teal'),

  // The neighbours of the demo farmer
  'li-xiulan.png': dish('woman-farmer-light', 'orange'),
  'zhang-dayong.png': dish('man-farmer-medium', 'blue'),
  'zhao-yumei.png': dish('woman-medium-light', 'violet'),
  'sun-laogen.png': dish('old-man-light', 'green'),

  // The experts
  'zhou-mingyuan.png': dish('man-scientist-light', 'teal'),
  'wu-qiuxia.png': dish('woman-scientist-light', 'teal'),

  // What they photographed
  'post-strawberries.jpg': inGreenhouse('strawberry'),
  'post-strawberry-field.jpg': field('strawberry'),
  'post-basket.jpg': field('basket'),
  'post-greenhouse.jpg': greenhouse,
  'post-tomato-leaves.jpg': field('leafy-green'),
  'post-tomato-row.jpg': inGreenhouse('tomato'),
  'post-cucumbers.jpg': inGreenhouse('cucumber'),
}
