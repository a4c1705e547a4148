/*
 * Checks as a single visitor that the limit counts different enterprises, not repeated looks at
 * one.
 */
import { expect, test } from 'vitest'
import { visitor } from '../../../tests/harness/visitor'
import { loadEnterpriseProfile } from '@/features/profile/operations'

test('anybody looks at an enterprise as often as they like, but nobody leafs through them all', async () => {
  const { ask } = visitor()
  const look = async (qiyeId: number) =>
    (await ask(loadEnterpriseProfile, { qiyeId, uid: '', pageIndex: 1 })).statusCode
  for (let time = 0; time < 40; time++) expect(await look(101)).toBe(200)
  // With 101, these 29 make 30 enterprises, which is the most allowed. 2000 is the 31st, while 101
  // was counted before and stays open.
  for (let other = 1; other < 30; other++) expect(await look(1000 + other)).toBe(200)
  expect(await look(2000)).toBe(429)
  expect(await look(101)).toBe(200)
})
