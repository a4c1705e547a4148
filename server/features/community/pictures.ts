import type { Pictures } from '../../pictures/drawings'
import { field } from '../../pictures/landscapes'

export const pictures: Pictures = {
  // Above the posts of somebody who has no picture
  'img/shuiguotiandian_108100_11.jpg': field('strawberry'),
}
