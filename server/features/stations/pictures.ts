/*
 * Builds the table from picture paths to drawings that the station pages and the weather icons
 * use. Small tables of codes and names are expanded into entries with flatMap and
 * Object.fromEntries, then joined with tiles written out by hand. A new weather code or reading
 * therefore needs just a row in its table.
 */
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { crops } from '../../pictures/crops'
import { nothingHere, sign, thing, tile, type Pictures } from '../../pictures/drawings'
import { field } from '../../pictures/landscapes'

/** What the weather service calls each kind of weather, by the first and last of its codes. */
const weather: [from: number, to: number, thing: string][] = [
  [100, 100, 'sun'],
  [101, 103, 'sun-behind-cloud'],
  [104, 104, 'cloud'],
  [150, 153, 'crescent-moon'],
  [200, 213, 'wind-face'],
  [300, 301, 'sun-behind-rain-cloud'],
  [302, 304, 'cloud-with-lightning-and-rain'],
  [305, 318, 'cloud-with-rain'],
  [350, 399, 'cloud-with-rain'],
  [400, 499, 'cloud-with-snow'],
  [500, 515, 'fog'],
  [900, 901, 'thermometer'],
  [999, 999, 'sun-behind-cloud'],
]

/**
 * Both ends of a range count, hence the + 1: 101 to 103 gives a length of 3 and the files 101.png,
 * 102.png and 103.png, all with the same drawing.
 */
const weatherIcons: Pictures = Object.fromEntries(
  weather.flatMap(([from, to, name]) =>
    Array.from({ length: to - from + 1 }, (_, place) => [`weather_icon/${from + place}.png`, thing(name)]),
  ),
)

const theme = '#12a48a'

/** Those of the air, then those of the soil. */
const readings = {
  awd: 'thermometer',
  asd: 'droplets',
  phwd: 'compass',
  phws: 'wind',
  phyl: 'cloud-rain',
  phqy: 'gauge',
  sun: 'sun',
  co2: 'leaf',

  lwd: 'soil-temperature',
  lsd: 'soil-moisture',
  ph: 'test-tube',
  ddv: 'zap',
}

/**
 * On equal paths a later entry would replace an earlier one, so the prefixes keep the groups
 * apart. A package's file is named by the crop's code, while its drawing is looked up by the
 * crop's name.
 */
export const pictures: Pictures = {
  ...weatherIcons,

  // What stations measure
  ...Object.fromEntries(Object.entries(readings).map(([name, what]) => [`stations/${name}.png`, sign(what, theme)])),

  // Packages, by their crops
  ...Object.fromEntries(nineCrops.map(({ name, code }) => [`img/package-${code}.jpg`, field(crops[name])])),

  // What can be done with one
  'stations/device.png': tile('radio-tower', 'teal', 48),
  'stations/weather.png': tile('cloud-sun', 'blue'),
  'stations/history.png': tile('chart-line', 'teal'),
  'stations/warnings.png': tile('bell-ring', 'orange'),
  'stations/packages.png': tile('package', 'green'),
  'stations/settings.png': tile('settings-2', 'violet'),
  'stations/type.png': tile('keyboard', 'teal'),
  'stations/scan.png': tile('scan-line', 'blue'),
  'stations/no-warnings.png': nothingHere('sun-behind-cloud'),
}
