import { dish, type Pictures } from '../../pictures/drawings'

export const pictures: Pictures = {
  'wang-jianguo.png': dish('man-farmer-medium-light', 'green'),
}
