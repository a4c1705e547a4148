import { cameraPicture } from '../../../src/features/cameras/crops'
import { cropNamed } from '../../../src/features/standards/nineCrops'
import { tileCrops } from '../../../src/components/crops/tileCrops'
import { crops, type Crop } from '../../pictures/crops'
import { dish, thing, tile, type Pictures } from '../../pictures/drawings'
import { atNight } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { scenes } from './film/scenes'

/** A crop's tile, chosen and not, and what the app sends when it is chosen. */
const cropTiles: Pictures = Object.fromEntries(
  tileCrops.flatMap((crop) => {
    const { name, icon } = crop
    const drawn = crops[cropNamed(name) as Crop]
    return [
      [`${icon.slice(1)}1.png`, thing(drawn)],
      [`${icon.slice(1)}2.png`, thing(drawn)],
      [cameraPicture(crop).slice(1), dish(drawn)],
    ]
  }),
)

export const pictures: Pictures = {
  ...cropTiles,

  // The camera itself
  'camera-a.png': tile('cctv', 'teal'),
  'photoIndex/sxtinfoimage1.png': tile('cctv', 'teal', 48),

  // What the demo farmer's cameras saw
  'alert-early-blight.jpg': sickPlant('番茄', '早疫病'),
  'alert-downy-mildew.jpg': sickPlant('黄瓜', '霜霉病'),
  'alert-grey-mould.jpg': sickPlant('番茄', '灰霉病'),
  'alert-gate.jpg': atNight('person-walking-medium-light'),

  // What a camera showed when somebody last looked
  'camera-greenhouse.jpg': () => scenes.greenhouse(0.4),
  'camera-gate.jpg': () => scenes.gate(0.4),
}
