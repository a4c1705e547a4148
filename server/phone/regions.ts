import { areaList } from '@vant/area-data'
import type { Position } from '../../src/runtime/phone/operations'
import { grouped } from '../../src/shell/grouped'
import { cityPositions } from './cityPositions'

/** A city with its counties and districts, and where it lies. */
export interface Region extends Position {
  province: string
  city: string
  counties: string[]
}

const positions = cityPositions
  .trim()
  .split(/,|\n/)
  .map((entry) => entry.trim().split(' '))

/** By the digits that a city shares with its counties. */
const countiesOf = grouped(Object.entries(areaList.county_list), ([county]) => county.slice(0, 4))

const regions: Region[] = Object.entries(areaList.city_list).flatMap(([code, city]) => {
  const [, longitude, latitude] = positions.find(([name]) => city.startsWith(name!)) ?? []
  if (!longitude) return []
  return {
    province: areaList.province_list[`${code.slice(0, 2)}0000`]!,
    city,
    counties: countiesOf.get(code.slice(0, 4))?.map(([, name]) => name) ?? [],
    longitude: Number(longitude),
    latitude: Number(latitude),
  }
})

/** No map service can be reached from here; the city decides where an address lies. */
export function findRegion(address: string): Region | undefined {
  /** How much of a name the address has; people leave out the last character, unless only one is left. */
  const shared = (name: string) =>
    [name, name.replace(/(?<=..)(省|市|县|(壮族|回族|维吾尔)?自治区)$/, '')].find((form) => address.includes(form))
      ?.length ?? 0
  const scores = regions.map(
    ({ province, city, counties }) => shared(province) + shared(city) + Math.max(0, ...counties.map(shared)),
  )
  const best = Math.max(...scores)
  return best ? regions[scores.indexOf(best)] : undefined
}

/**
 * The county that an address names. A whole name counts before one without its last character, which may be part of the
 * city's name or of a village's.
 */
export const countyIn = (address: string, { counties }: Region): string | undefined =>
  counties.filter((county) => address.includes(county)).sort((one, other) => other.length - one.length)[0] ??
  counties.find((county) => address.includes(county.replace(/(?<=..)[市县区]$/, '')))

/** The city nearest to a position, unless that lies abroad. */
export function regionAt({ longitude, latitude }: Position): Region | undefined {
  const distanceTo = (region: Region) =>
    Math.hypot((region.longitude - longitude) * Math.cos((latitude * Math.PI) / 180), region.latitude - latitude)
  const nearest = regions.reduce((best, region) => (distanceTo(region) < distanceTo(best) ? region : best))
  return distanceTo(nearest) < 4 ? nearest : undefined
}
