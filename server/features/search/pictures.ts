import { sign, thing, type Pictures } from '../../pictures/drawings'

export const pictures: Pictures = {
  'static/icon/icon_search.png': sign('search'),
  'guide/The_robot.png': thing('robot'),
}
