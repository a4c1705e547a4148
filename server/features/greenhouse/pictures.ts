import { nothingHere, sign, thing, tile, wordmark, type Pictures } from '../../pictures/drawings'
import { banner, greenhouse, inGreenhouse } from '../../pictures/landscapes'

const theme = '#12a48a'
const blue = '#2b86e8'
const red = '#e5484d'

/** What a rule watches and moves: while it is chosen, and otherwise. */
const choices = Object.entries({
  wendu: 'thermometer',
  shidu: 'droplets',
  eryanghuatan: 'leaf',
  turangwendu: 'soil-temperature',
  guangzhao: 'sun',
  jiaoshui: 'shower-head',
  juanlian: 'blinds',
  tongfeng: 'fan',
}).flatMap(([name, what]) => [
  [`iot/${name}kaiqi.png`, sign(what, theme)],
  [`iot/${name}guanbi.png`, sign(what)],
])

export const pictures: Pictures = {
  // The greenhouse front's list: its head, its cards with and without a controller, and when it is empty
  'greenhouse/banner.png': banner('blue', 'greenhouse'),
  'greenhouse/logo.png': wordmark('青庐', 'greenhouse'),
  'greenhouse/name.png': sign('greenhouse', theme),
  'greenhouse/open.png': tile('chevron-right', 'teal', 48),
  'greenhouse/bind.png': tile('link', 'grey', 48),
  'greenhouse/add.png': tile('plus', 'teal', 48),
  'static/greenhouse/none.png': nothingHere('greenhouse'),

  // Creating a greenhouse, and what it shows when its owner has no picture of it
  'greenhouse/controller.png': tile('cpu', 'teal', 48),
  'greenhouse/fertigation.png': tile('sprout', 'teal', 48),
  'greenhouse/new.png': greenhouse,
  'greenhouse/new-inside.png': inGreenhouse('seedling'),

  // The demo farmer's greenhouses
  'greenhouse/tomatoes.png': inGreenhouse('tomato'),
  'greenhouse/strawberries.png': inGreenhouse('strawberry'),
  'greenhouse/cucumbers.png': inGreenhouse('cucumber'),
  'greenhouse/seedlings.png': inGreenhouse('seedling'),

  'image/Add_banner.png': nothingHere('satellite-antenna'),
  'image/icon_voice.png': thing('studio-microphone'),

  // What a greenhouse measures: of the air, then of the soil
  'image/inside_wd.png': sign('thermometer', theme),
  'image/inside_sd.png': sign('droplets', theme),
  'image/inside_trsd.png': sign('leaf', theme),
  'image/inside_gzd.png': sign('sun', theme),
  'image/inside_qy.png': sign('soil-temperature', theme),
  'image/inside_eyht.png': sign('soil-moisture', theme),

  // What its controller moves: as it is, and not ready yet
  'greenhouse/watering.png': sign('droplets', blue),
  'greenhouse/watering-not-ready.png': sign('droplets', red),
  'greenhouse/blind.png': sign('blinds', blue),
  'greenhouse/blind-not-ready.png': sign('blinds', red),
  'greenhouse/vent.png': sign('fan', blue),
  'greenhouse/vent-not-ready.png': sign('fan', red),
  'static/kaishi_three.png': sign('circle-play', '#fff'),
  'static/zanting_two.png': sign('circle-pause', '#fff'),

  // The older pages' head, and the greenhouse that shows how everything looks
  'image/inside_banner.png': banner('blue'),
  'img/timg.jpg': greenhouse,

  // Rules that act by themselves
  'iot/qinglu_zhinengpeizhi.png': thing('robot'),
  ...Object.fromEntries(choices),
}
