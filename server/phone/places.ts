/*
 * Turns a position into the name of its province and city, and an address into the coordinates of
 * its city; both reply with an empty string when no region fits.
 */
import { describePosition, findAddress } from '../../src/runtime/phone/operations'
import { handle } from '../handler'
import { degrees } from '../fields'
import { findRegion, regionAt } from './regions'

export const placeHandlers = [
  handle(describePosition, ({ fields }) => {
    const [longitude, latitude] = [degrees(fields.longitude), degrees(fields.latitude)]
    const region = longitude !== null && latitude !== null ? regionAt({ longitude, latitude }) : undefined
    if (!region) return ''
    const { province, city } = region
    // 北京市 is both province and city, and would otherwise appear twice.
    return { region: province === city ? city : province + city }
  }),

  handle(findAddress, ({ fields }) => {
    const region = findRegion(fields.address)
    return region ? { longitude: region.longitude, latitude: region.latitude } : ''
  }),
]
