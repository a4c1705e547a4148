import type { Pictures } from '../../pictures/drawings'
import { atNight } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'

export const pictures: Pictures = {
  // What the demo farmer's cameras saw
  'alert-early-blight.jpg': sickPlant('番茄', '早疫病'),
  'alert-downy-mildew.jpg': sickPlant('黄瓜', '霜霉病'),
  'alert-grey-mould.jpg': sickPlant('番茄', '灰霉病'),
  'alert-gate.jpg': atNight('person-walking-medium-light'),
}
