/*
 * Checks that one asker's flood neither delays another asker nor blocks the same one later.
 */
import { expect, test } from 'vitest'
import { inLine } from './inLine'

test('whoever asks for hundreds of things at once waits alone', async () => {
  const done: string[] = []
  const ask = (asker: string) =>
    inLine(asker, () => new Promise((end) => setTimeout(end, 5)).then(() => done.push(asker)))
  const many = Promise.allSettled(Array.from({ length: 200 }, () => ask('one')))
  await ask('another')
  expect(done.indexOf('another')).toBeLessThan(8)
  // 4 run and 100 wait, so 96 of 200 are refused.
  expect((await many).filter(({ status }) => status === 'rejected')).toHaveLength(200 - 104)
  await ask('one')
})
