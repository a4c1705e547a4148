import type { Pictures } from '../../pictures/drawings'
import { atNight } from '../../pictures/landscapes'
import { sickLeaf } from '../../pictures/leaves'

export const pictures: Pictures = {
  // What the demo farmer's cameras saw
  'alert-early-blight.jpg': sickLeaf('rings'),
  'alert-downy-mildew.jpg': sickLeaf('mildew'),
  'alert-grey-mould.jpg': sickLeaf('mould'),
  'alert-gate.jpg': atNight('person-walking-medium-light'),
}
