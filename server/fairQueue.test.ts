// @vitest-environment node
import { expect, test } from 'vitest'
import { giveWay, outsideQueue, queueFairly } from './fairQueue'

const pause = (time: number) => new Promise<void>((end) => setTimeout(end, time))

/** Requests that each take a moment; `done` names their clients in the order in which they ended. */
function clients() {
  const done: string[] = []
  // A refused request never gets to `done`, which therefore counts only those that were served.
  const ask = (client: string, work = () => pause(5)) => queueFairly(client, () => work().then(() => done.push(client)))
  return { done, ask }
}

test('a client that sends hundreds of requests delays its own, and is refused more', async () => {
  const { done, ask } = clients()
  // One request starts at once, 100 may wait, and the remaining 99 of the 200 are refused.
  const many = Promise.allSettled(Array.from({ length: 200 }, () => ask('192.0.2.1')))
  await ask('192.0.2.2')
  expect(done.indexOf('192.0.2.2')).toBeLessThan(8)
  expect((await many).filter(({ status }) => status === 'rejected')).toHaveLength(99)
  // The refusals don't last: once its queue has emptied, the client is served again.
  await ask('192.0.2.1')
})

test('a user goes before a hundred addresses that have nothing to lose', async () => {
  const { done, ask } = clients()
  const crowd = Array.from({ length: 100 }, (_, place) => ask(`198.51.100.${place}`))
  // Guests start with a burden of 3 and users with 0, so the user overtakes those still waiting.
  await ask('100001')
  expect(done.indexOf('100001')).toBeLessThan(4)
  await Promise.all(crowd)
})

test('what waits for an outside service keeps no place, though one client can’t wait for it without end', async () => {
  const { done, ask } = clients()
  // Fifty are fewer than the 100 that may wait, so the refusals come from the limit of 20 requests
  // away at a time.
  const slow = Promise.allSettled(
    Array.from({ length: 50 }, () => ask('203.0.113.1', () => outsideQueue(() => pause(200)))),
  )
  await ask('203.0.113.1')
  expect(done).toEqual(['203.0.113.1'])
  expect((await slow).filter(({ status }) => status === 'rejected').length).toBeGreaterThan(0)
})

test('a request that waits for several things at once, or ends before they do, leaves the queue as it was', async () => {
  const { done, ask } = clients()
  const wait = (time: number) => outsideQueue(() => pause(time))
  await ask('203.0.113.2', () => Promise.all([wait(5), wait(10)]).then(() => undefined))
  await ask('203.0.113.2', () => Promise.race([wait(5), wait(30)]))
  // Outlasts the 30 ms wait that lost the race and ends after its request is over.
  await pause(40)
  // No place was lost, or these would wait for ever, and none was won, or they would run at once.
  let running = 0
  let most = 0
  const count = async () => {
    most = Math.max(most, ++running)
    await pause(5)
    running--
  }
  await Promise.all(['100002', '100003', '100004'].map((user) => ask(user, count)))
  // One place means one at a time; the five are the two requests above and these three.
  expect([most, done.length]).toEqual([1, 5])
})

test('long work that gives way between its steps delays others by one of them', async () => {
  const { done, ask } = clients()
  // Thirty steps of 20 ms take at least 600 ms, far longer than the five short requests sent
  // meanwhile.
  const steps = async () => {
    for (let step = 0; step < 30; step++) await pause(20).then(giveWay)
  }
  const long = Promise.all([ask('100002', steps), ask('100002', steps)])
  await pause(50)
  for (const place of [1, 2, 3, 4, 5]) await ask(`192.0.2.${place}`)
  // Neither long request may be among them yet.
  expect(done).toHaveLength(5)
  await long
  expect(done).toHaveLength(7)
})
