import { areaList } from '@vant/area-data'

export interface CityGroup {
  letter: string
  data: string[]
}

const byPinyin = new Intl.Collator('zh-CN-u-co-pinyin')

const letters = [...'ABCDEFGHJKLMNOPQRSTWXYZ']
/** With these, each letter's part of a Chinese dictionary begins. */
const firstCharacters = [...'阿八嚓哒妸发旮哈讥咔垃妈拏噢妑七然仨它穵夕丫帀']

/** Read otherwise in a city's name than on its own. */
const readInNames: Record<string, string> = { 长: 'C', 厦: 'X' }

function letterOf(city: string) {
  const place = firstCharacters.findLastIndex((first) => byPinyin.compare(first, city) <= 0)
  return readInNames[city[0]!] ?? letters[place]
}

/** Not a city's name, but what the official list calls the rest of a province. */
const isRest = (name: string) => name === '县' || name.includes('直辖')
/** The official list names the districts of Hong Kong and Macao. */
const isDistrict = (code: string) => code.startsWith('8')

/** The whole name of a province that goes by a short one, and those of its cities; the first one governs it. */
export function provinceNamed(short: string): { name: string; cities: string[] } {
  const [code, name] = Object.entries(areaList.province_list).find(([, name]) => name.startsWith(short)) ?? [
    'no',
    short,
  ]
  const cities = Object.entries(areaList.city_list).filter(([city]) => city.startsWith(code.slice(0, 2)))
  return { name, cities: cities.map(([, city]) => city).filter((city) => !isRest(city)) }
}

function groupCities(): CityGroup[] {
  const mainland = Object.entries(areaList.city_list)
    .filter(([code, name]) => !isDistrict(code) && !isRest(name))
    .map(([, name]) => name.replace(/市$/, ''))
  const cities = [...mainland, '香港', '澳门'].sort(byPinyin.compare)
  return letters
    .map((letter) => ({ letter, data: cities.filter((city) => letterOf(city) === letter) }))
    .filter(({ data }) => data.length)
}

export const cityGroups = groupCities()

/** The city in which a region such as "吉林省长春市" lies. */
export const cityOf = (region: string) =>
  cityGroups
    .flatMap(({ data }) => data)
    .reduce((last, city) => (region.lastIndexOf(city) > region.lastIndexOf(last) ? city : last))
