/*
 * Maps the path of each shop picture to the drawing that makes it. The keys are the paths from the
 * assortment without their leading slash, so a picture renamed there needs the same change here.
 * Products are drawn by name from one set of shapes, while packages borrow signs, plants and
 * landscapes.
 */
import { sign, tile, type Pictures } from '../../pictures/drawings'
import { field, inGreenhouse, poster } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { product } from './productDrawings'

/**
 * Goods are tinted by their line: teal for 0, green for 1, blue for 3, and orange or violet for 4.
 */
export const pictures: Pictures = {
  // The pages themselves
  'shop/services.png': poster('增值服务', 'teal', 'star'),
  'shop/share.png': sign('share-2'),
  'shop/wechat-pay.png': tile('message-circle-more', 'green'),
  'shop/alipay.png': tile('wallet', 'blue'),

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
