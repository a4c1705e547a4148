import { dish, nothingHere, sign, thing, tile, type Pictures } from '../../pictures/drawings'
import { banner } from '../../pictures/landscapes'

const theme = '#12a48a'
const arrow = '#c3cccb'
const red = '#d81e06'

export const pictures: Pictures = {
  // The kinds of devices, and the page that lists them
  '92ca9189b68645ac9f3cca220ca431e7.png': tile('cctv', 'teal'),
  'bcec91620d2c473b90bd9f89a487b711.png': tile('greenhouse', 'green'),
  'b7b95b0aed1e46af853b671fd46b8a03.png': tile('shield-check', 'violet'),
  '8c0bcfd80bea4d12b289a7c5b8e7c32f.png': tile('cloud-sun', 'blue'),
  'd33be70886a0446a84e09c6e1a52db45.png': banner('teal'),
  'c81e7f8efa47493d8a4b08cc10232b36.png': tile('plus', 'teal'),
  'fc16e14e521245bf9b680c2e933fe59a.png': tile('bell', 'orange'),
  '112f02ce380943e59f0ed18a95c97de4.png': sign('circle-plus', theme),
  'cedaa50244a6402585d7838da0a9d5ee.png': nothingHere('satellite-antenna'),
  '7337de345d72475081809780584fecc8.png': sign('x'),

  // Device messages
  'd47cb385746d4bae8a40b5c13b724de4.png': nothingHere('bell'),

  // The user's own tab
  '52755dab8a494926b14a68a22eda64c2.png': banner('teal'),
  'img/denglu.png': dish('farmer', 'teal'),
  'a6597a827c5d4899a24bcbe19b94b5dc.png': thing('crown'),
  '633b53b08611442a819f704531cef873.png': sign('settings', theme),
  'e1e690c76be841108d86362c395bffd4.png': sign('circle-question-mark', theme),
  '4ec3d032634f482bb1340d33a167d1d6.png': sign('info', theme),
  'f04490fda4c647229cebcdb2f8cb519b.png': sign('log-out', red),
  '2dac4f4612a34f5cb9dc32793785ffdf.png': sign('chevron-right', arrow),
  'c81b90e6b3554349a08e543541665e4f.png': sign('chevron-right', red),
}
