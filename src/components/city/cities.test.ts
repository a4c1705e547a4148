/*
 * Checks the letter groups, and the search for a city in a region's text, with names that are
 * easily misplaced.
 */
import { expect, test } from 'vitest'
import { cityGroups, cityOf } from './cities'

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

test('a region is known by its city, not by a province of the same name', () => {
  // 吉林 is last found at 0 and 长春 at 3; the later place wins.
  expect(cityOf('吉林省长春市')).toBe('长春')
  expect(cityOf('吉林省吉林市')).toBe('吉林')
})
