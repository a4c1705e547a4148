import { expect, test } from 'vitest'
import { queueFairly } from './fairQueue'

test('whoever asks for hundreds of things at once waits alone', async () => {
  const done: string[] = []
  const ask = (client: string) =>
    queueFairly(client, () => new Promise((end) => setTimeout(end, 5)).then(() => done.push(client)))
  const many = Promise.allSettled(Array.from({ length: 200 }, () => ask('one')))
  await ask('another')
  expect(done.indexOf('another')).toBeLessThan(8)
  expect((await many).filter(({ status }) => status === 'rejected')).toHaveLength(200 - 104)
  await ask('one')
})
