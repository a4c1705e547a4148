/*
 * Maps the picture paths of the device pages, the message page and the user's own tab to drawings
 * made by shared helpers. Each entry names a symbol or a colour, and the helper chooses the form:
 * a tile, a sign, a banner or the picture for an empty list.
 */
import { dish, nothingHere, sign, thing, tile, type Pictures } from '../../pictures/drawings'
import { banner } from '../../pictures/landscapes'

/**
 * Handed to `sign` and `nothingHere`, which take a colour value here, while `tile`, `banner` and
 * `dish` take a colour name such as 'teal'.
 */
const theme = '#12a48a'
const red = '#d81e06'

export const pictures: Pictures = {
  // The kinds of devices, and the page that lists them
  'devices/camera.png': tile('cctv', 'teal'),
  'devices/greenhouse.png': tile('greenhouse', 'green'),
  'devices/guard.png': tile('fence', 'violet'),
  'devices/station.png': tile('cloud-sun', 'blue'),
  'devices/banner.png': banner('teal'),
  'devices/add.png': tile('plus', 'teal'),
  'devices/messages.png': tile('bell', 'orange'),
  'devices/add-tile.png': sign('circle-plus', theme),
  'devices/no-camera.png': nothingHere('cctv', theme),
  'devices/no-greenhouse.png': nothingHere('greenhouse', theme),
  'devices/no-guard.png': nothingHere('fence', theme),
  'devices/no-station.png': nothingHere('cloud-sun', theme),

  // Device messages
  'devices/no-messages.png': nothingHere('bell'),

  // The user's own tab
  'me/banner.png': banner('teal'),
  'img/denglu.png': dish('farmer', 'teal'),
  'me/crown.png': thing('crown'),
  'me/settings.png': sign('settings', theme),
  'me/help.png': sign('circle-question-mark', theme),
  'me/about.png': sign('info', theme),
  'me/sign-out.png': sign('log-out', red),
}
