import type { Database } from './database'
import { profiles } from './features/profile/tables'
import { own } from './own'
import { countyIn, findRegion } from './phone/regions'
import { users } from './tables'

/** Who a user is, for every reply that shows a person. */
export async function readPerson(db: Database, userId: number) {
  const { name, headPicture, phone, isAdministrator } = await own(db, userId, users).get()
  const profile = await own(db, userId, profiles).find()
  return {
    name,
    headPicture: headPicture ?? '/denglu.png',
    phone: phone ?? '',
    isAdministrator,
    farmAddress: profile?.farmAddress ?? '',
  }
}

/** As much of an address as strangers may know: province and city, since a farm is often where its family lives. */
export function townOf(address: string): string {
  const region = findRegion(address)
  if (!region) return ''
  const { province, city, counties } = region
  const hasProvince = address.startsWith(province.slice(0, 2))
  const hasCity =
    [city, ...counties].some((name) => address.includes(name)) || (hasProvince && address.includes(city.slice(0, 2)))
  if (hasCity) return province === city ? city : province + city
  return hasProvince ? province : ''
}

/** City and county of an address: enough to know under which weather its farm lies. */
export function countyOf(address: string): string {
  const town = townOf(address)
  const region = findRegion(address)
  return region && town.endsWith(region.city) ? region.city + (countyIn(address, region) ?? '') : town
}
