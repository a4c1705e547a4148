import { sign, tile, type Pictures } from '../../pictures/drawings'
import { field, inGreenhouse, poster } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { product } from './productDrawings'

export const pictures: Pictures = {
  // The pages themselves
  '4b23fa12a042474ea0c55e4e579ebcd2.png': poster('增值服务', 'teal', 'star'),
  'c1b6631e9277416b99435ecba7614021.png': sign('share-2'),
  '0eb83a327a0f47c2a22e5bfcb4b3cbfe.png': tile('message-circle-more', 'green'),
  '9486acb3998c46c1ac60872d93615e43.png': tile('wallet', 'blue'),

  // Goods
  'shop/solar-camera.jpg': product('solarCamera', 'teal'),
  'shop/dome-camera.jpg': product('domeCamera', 'teal'),
  'shop/controller.jpg': product('controller', 'green'),
  'shop/climate-sensor.jpg': product('sensor', 'green'),
  'shop/weather-station.jpg': product('weatherStation', 'blue'),
  'shop/soil-probe.jpg': product('soilProbe', 'blue'),
  'shop/solar-power.jpg': product('solarPower', 'orange'),
  'shop/sim-card.jpg': product('simCard', 'violet'),

  // Packages: a sign, and a picture of what one gets
  'shop/disease-watch.png': tile('scan-eye', 'teal'),
  'shop/disease-watch-large.jpg': sickPlant('番茄', '早疫病'),
  'shop/cloud-video.png': tile('cloud-download', 'violet'),
  'shop/cloud-video-large.jpg': product('domeCamera', 'violet'),
  'shop/climate-care.png': tile('greenhouse', 'green'),
  'shop/climate-care-large.jpg': inGreenhouse('tomato'),
  'shop/frost-warning.png': tile('snowflake', 'blue'),
  'shop/frost-warning-large.jpg': field('red-apple'),
}
