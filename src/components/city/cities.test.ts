import { expect, test } from 'vitest'
import { cityGroups } from './cities'

test('every city stands under its letter', () => {
  const letterOf = (city: string) => cityGroups.find(({ data }) => data.includes(city))?.letter
  const cities = {
    阿里地区: 'A',
    重庆: 'C',
    长沙: 'C',
    吕梁: 'L',
    马鞍山: 'M',
    那曲: 'N',
    泉州: 'Q',
    日照: 'R',
    三亚: 'S',
    厦门: 'X',
  }
  expect(Object.fromEntries(Object.keys(cities).map((city) => [city, letterOf(city)]))).toEqual(cities)
})
