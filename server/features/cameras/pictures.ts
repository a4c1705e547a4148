/*
 * Maps picture names to drawings for the cameras, their alerts and their snapshots. The names must
 * match those stored in the demo alerts and those that `photoOf` builds.
 */
import { tile, type Pictures } from '../../pictures/drawings'
import { atNight, inGreenhouse } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { scenes } from './film/scenes'

/**
 * Snapshots freeze each scene at moment 0.4: the walker is still approaching, at nearness 0.7, and
 * the tractor stands at x 380.
 */
export const pictures: Pictures = {
  // The camera itself
  'camera-a.png': tile('cctv', 'teal'),
  'photoIndex/sxtinfoimage1.png': tile('cctv', 'teal', 48),

  // What the demo farmer's cameras saw
  'alert-early-blight.jpg': sickPlant('番茄', '早疫病'),
  'alert-downy-mildew.jpg': sickPlant('黄瓜', '霜霉病'),
  'alert-grey-mould.jpg': sickPlant('番茄', '灰霉病'),
  'alert-gate.jpg': atNight('person-walking-medium-light'),

  // Cameras' latest snapshots
  'camera-greenhouse.jpg': inGreenhouse('seedling'),
  ...Object.fromEntries(Object.entries(scenes).map(([name, scene]) => [`camera-${name}.jpg`, () => scene(0.4)])),
}
