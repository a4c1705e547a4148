/*
 * Checks what `askOutside` sends and what it makes of replies and failures, with `fetch` replaced
 * by fakes. The tests share state: they write addresses into `settings`, and the count of failures
 * in `failing` outlives each test, so their order matters.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { pass, startClock } from '../tests/harness/clock'
import { askOutside, NoReply } from './outsideServices'
import { settings } from './settings'

const { weather, recognition } = settings.outsideServices
const question = { path: '/now', fields: (key: string) => ({ city: '寿光', key }) }

afterEach(() => Object.assign(weather, { address: '', key: '' }))

test('an outside service is asked with our key, and not at all where no setting names it', async () => {
  const asked = vi.fn<(address: string) => Promise<Response>>(async () => Response.json({ text: '晴' }))
  vi.stubGlobal('fetch', asked)
  expect(await askOutside('weather', question)).toBeUndefined()
  expect(asked).not.toHaveBeenCalled()

  Object.assign(weather, { address: 'https://weather.example', key: 'ours' })
  expect(await askOutside('weather', question)).toEqual({ text: '晴' })
  expect(new URL(asked.mock.calls[0]![0]).searchParams.get('key')).toBe('ours')

  // No reply at all and a reply of 500 both end as a refusal with code 0. Both also count as
  // failures of the service, and stay counted until a call succeeds.
  for (const failure of [() => Promise.reject(new TypeError('no')), async () => new Response('', { status: 500 })]) {
    vi.stubGlobal('fetch', failure)
    await expect(askOutside('weather', question)).rejects.toMatchObject({ code: 0 })
  }
})

test('an empty reply is no missing service, and a service that is down isn’t asked for a while', async () => {
  startClock()
  const asked = vi.fn<() => Promise<Response>>(async () => Response.json(null))
  vi.stubGlobal('fetch', asked)
  Object.assign(weather, { address: 'https://weather.example' })
  // Twice as many attempts as the breaker allows failures. A JSON `null` is `Unusable`, which
  // isn't counted, so all ten reach `fetch`.
  for (let attempt = 0; attempt < 10; attempt++) {
    await expect(askOutside('weather', question)).rejects.toBeInstanceOf(NoReply)
  }
  expect(asked).toHaveBeenCalledTimes(10)
  // This success also clears the two failures left by the test before. Otherwise the breaker would
  // open after three of the attempts below instead of five.
  expect(await askOutside('weather', { ...question, mayNotKnow: true })).toBeNull()

  asked.mockClear()
  asked.mockRejectedValue(new TypeError('fetch failed'))
  for (let attempt = 0; attempt < 10; attempt++) {
    await expect(askOutside('weather', question)).rejects.toBeInstanceOf(NoReply)
  }
  // The fifth failure starts the pause, so the attempts from the sixth on fail before `fetch`.
  expect(asked).toHaveBeenCalledTimes(5)
  // Goes past the breaker's pause of 30,000 ms, after which the service is asked again.
  pass(31)
  asked.mockImplementation(async () => Response.json({ text: '晴' }))
  expect(await askOutside('weather', question)).toEqual({ text: '晴' })
})

test('a file goes along as in a form', async () => {
  const asked = vi.fn<(address: string, init: RequestInit) => Promise<Response>>(async () => Response.json({}))
  vi.stubGlobal('fetch', asked)
  Object.assign(recognition, { address: 'https://recognition.example' })
  const file = { name: 'photo', content: new File(['a photo'], 'photo.jpg') }
  await askOutside('recognition', { path: '/up_photo/putao', method: 'POST', fields: () => ({}), file })
  // `afterEach` resets only `weather`, so this address is taken back here.
  Object.assign(recognition, { address: '' })
  const [address, { body }] = asked.mock.calls[0]!
  expect(address).toBe('https://recognition.example/up_photo/putao')
  expect((body as FormData).get('photo')).toBeInstanceOf(File)
})
