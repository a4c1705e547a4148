/*
 * Pins where `countdown` changes units: 3600 seconds stay 60 minutes, because 60 > 60 is false.
 */
import { expect, test } from 'vitest'
import { countdown } from './countdown'

test.each([
  [1, '1秒后'],
  [59, '59秒后'],
  [60, '1分钟后'],
  [119, '1分钟后'],
  [3600, '60分钟后'],
  [3661, '1小时后'],
  [86_400, '24小时后'],
  [25 * 3600, '1天后'],
])('%i seconds are said to be %s', (seconds, text) => expect(countdown(seconds).join('')).toBe(text))
