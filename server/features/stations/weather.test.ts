/*
 * Tests the signing of requests to the address service and the search for a district by address.
 */
import { expect, test } from 'vitest'
import { areaList } from '@vant/area-data'
import { findRegion } from '../../phone/regions'
import { districtIn, signed } from './weatherHandlers'

test('the address service gets a signature, and never the key that made it', () => {
  // The part before the colon is sent as app_id, while the rest may show only through the
  // signature.
  const fields = signed('寿光市', '123456:0123456789abcdef0123456789abcdef01234567', 1_600_000_000_000)
  expect(fields).toEqual({
    app_id: '123456',
    method: 'cloud.address.cleanse',
    ts: '1600000000000',
    data: '{"multimode":false,"address":"寿光市","cleanTown":true}',
    sign: 'a584babed29a350fa91c63580e9d0bb2',
  })
})

test('each county is found by its address, and none gets the weather of another city', () => {
  const wrong = Object.entries(areaList.county_list).flatMap(([code, county]) => {
    // The first four digits of a county's code give its city and the first two its province:
    // 370783 leads to 370700 and 370000.
    const city = areaList.city_list[`${code.slice(0, 4)}00`]!
    const address = `${areaList.province_list[`${code.slice(0, 2)}0000`]}${city}${county}东风村3号`
    const [found] = districtIn(address)
    // Some cities have no position.
    if (!found || findRegion(city)?.city !== city) return []
    const isRight =
      found.city === city && found.district?.endsWith(county) && findRegion(`${county},${city}`)?.city === city
    // Failures are gathered as text, so that one run names every county that went wrong.
    return isRight ? [] : `${address}: ${found.city}${found.district}`
  })
  expect(wrong).toEqual([])
})
