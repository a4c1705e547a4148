/*
 * Checks rule texts in both directions, then how a parsed rule is judged against a reading and
 * which thresholds are rejected as pointless.
 */
import { expect, test } from 'vitest'
import { faultOf, isMet, measures, readRule, ruleName, writeRule } from './rules'

test.each([
  ['wd>0$09-0', '浇水半小时', true],
  ['wd>0&&trsd<15$09-3', '浇水停止', true],
  ['sd<60||gz>10$06-1', '通风2全关', false],
])('%s is read and written alike', (text, name, needsAll) => {
  const rule = readRule(text)!
  expect(ruleName(rule)).toBe(name)
  // Reversing the conditions proves that `writeRule` restores the order of `measures` by itself.
  expect(writeRule({ ...rule, conditions: rule.conditions.toReversed() }, needsAll)).toBe(text)
})

test('what a rule text says beyond its format is left out', () => {
  expect(readRule('wd>5&&wind>3$01-0')?.conditions).toEqual([{ key: 'wd', isAbove: true, threshold: 5 }])
  // Relay 12 moves nothing, and the blind has only options 0 and 1. The last text lacks its option
  // number, which `Number` alone would turn into 0, a valid option.
  for (const text of ['', 'wd>5', 'wd>5$', 'wd>5$12-0', 'wd>5$01-2', 'wd>5$09-']) expect(readRule(text)).toBeUndefined()
})

test('all conditions or any one of them make a rule true', () => {
  const reading = { awd: 31, asd: 70, co2: 400, lsd: 30, sun: 0 }
  const rule = readRule('wd>30&&sd<60$03-0')!
  // 31 is above 30, but 70 is not below 60, so one of the two conditions holds.
  expect(isMet(rule, true, reading)).toBe(false)
  expect(isMet(rule, false, reading)).toBe(true)
  expect(isMet({ ...rule, conditions: [] }, true, reading)).toBe(false)
})

test.each([
  ['trsd>0', '一直成立'],
  ['trsd<100', '一直成立'],
  ['trsd<0', '不会出现'],
  ['wd>60', '不会出现'],
  ['gz>0', undefined],
  ['trsd<30', undefined],
])('%s: %s', (condition, fault) => {
  const text = faultOf(readRule(`${condition}$09-0`)!.conditions[0]!)
  if (fault) expect(text).toContain(fault)
  else expect(text).toBeUndefined()
})

test('no new condition begins with a fault', () => {
  // Comparing whole lists makes a failure show which measure starts with a fault.
  expect(measures.map(({ key, usual }) => faultOf({ key, ...usual }))).toEqual(measures.map(() => undefined))
})
