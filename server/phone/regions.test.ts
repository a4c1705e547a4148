/*
 * Pins down which city an address or a position is matched to, with shortened names and with 朝阳,
 * which occurs in two provinces.
 */
import { expect, test } from 'vitest'
import { findRegion, regionAt } from './regions'

test.each([
  ['山东省潍坊市寿光市孙家集街道', '潍坊市'],
  ['寿光孙家集三村', '潍坊市'],
  ['吉林省长春市榆树市', '长春市'],
  ['北京市朝阳区', '北京市'],
  ['辽宁朝阳', '朝阳市'],
  ['湖北恩施巴东县', '恩施土家族苗族自治州'],
  ['村东头', undefined],
])('%s lies in %s', (address, city) => {
  expect(findRegion(address)?.city).toBe(city)
})

test('a position belongs to the nearest city, one abroad to none', () => {
  expect(regionAt({ longitude: 118.78, latitude: 36.86 })?.city).toBe('潍坊市')
  // Even the nearest city is beyond the 4 degrees that `regionAt` allows.
  expect(regionAt({ longitude: 2.35, latitude: 48.86 })).toBeUndefined()
})
