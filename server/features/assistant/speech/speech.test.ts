/*
 * Tests the spoken side of the assistant: how a text is rewritten for the robot, how the servers
 * answer with sound with and without a speech service, and how a recording becomes text. The
 * speech settings are one shared object that a test changes in place, so the hook after each test
 * empties address and key again. Stubbed fetches play the outside service and tell its token
 * request from the others by the path.
 */
import { Mp3Encoder } from '@breezystack/lamejs'
import { afterEach, expect, test, vi } from 'vitest'
import { askAsDemoFarmer } from '../../../../tests/harness/farmer'
import { connect } from '../../../../tests/harness/servers'
import { settings } from '../../../settings'
import { readable } from './readable'
import { fetchSpeechToken, recognizeSpeech, textToSpeech } from '@/features/assistant/operations'
import { ask, fetchBare } from '@/shell/ask'

const { speech } = settings.outsideServices
afterEach(() => Object.assign(speech, { address: '', key: '' }))

const hear = async (tex: string) => connect()(`${textToSpeech}?${new URLSearchParams({ lan: 'zh', tok: '', tex })}`)

test.each([
  ['一斤2.5到10.05元', '一斤2点五到10点零五元'],
  ['升温到25-28℃，湿度70%', '升温到25到28摄氏度，湿度百分之70'],
  ['[[n1]]每亩5kg', '  n1  每亩5千克'],
])('the robot gets %s as %s', (text, read) => expect(readable(text)).toBe(read))

test('the servers speak by themselves, whatever stands in the text', async () => {
  for (const text of ['番茄现在一斤2.5元', '--help', '$(ls)"\'`;']) {
    const sound = await hear(text)
    expect(sound.headers.get('content-type'), text).toBe('audio/mpeg')
    // An mp3 frame begins with eleven set bits: the whole first byte, and the top three bits of
    // the second, which the mask 0xe0 keeps.
    const [first, second] = new Uint8Array(await sound.arrayBuffer())
    expect([first, second! & 0xe0], text).toEqual([0xff, 0xe0])
  }
  // An empty text is turned away before either voice is asked.
  expect((await hear('')).status).toBe(503)
})

test('a speech service is asked with our keys, which no phone sees', async () => {
  const asked: URL[] = []
  vi.stubGlobal('fetch', async (address: string) => {
    asked.push(new URL(address))
    return address.includes('/oauth/')
      ? Response.json({ access_token: 'secret token', expires_in: 2_592_000 })
      : new Response('sound', { headers: { 'Content-Type': 'audio/mp3' } })
  })
  Object.assign(speech, { address: 'https://speech.example', key: 'id:secret' })
  expect(await (await hear('您好')).text()).toBe('sound')
  // The token comes first, as the sound request carries it. The service module then keeps it for
  // half of expires_in, here 15 days.
  expect(asked.map(({ pathname }) => pathname)).toEqual(['/oauth/2.0/token', '/text2audio'])
  expect(Object.fromEntries(asked[0]!.searchParams)).toMatchObject({ client_id: 'id', client_secret: 'secret' })
  expect(Object.fromEntries(asked[1]!.searchParams)).toMatchObject({ lan: 'zh', tex: '您好', tok: 'secret token' })

  vi.stubGlobal('fetch', connect())
  const { access_token } = await fetchBare(fetchSpeechToken, { grant_type: 'client_credentials' })
  // The lookahead fails if the phone is given the service's own token, and .+ fails if it is given
  // none.
  expect(access_token).toMatch(/^(?!secret).+/)
})

test('a recording reaches the speech service as it wants it, and what that understood ends with a full stop', async () => {
  const encoder = new Mp3Encoder(1, 16_000, 64)
  const hum = Int16Array.from({ length: 16_000 }, (_, place) => 9000 * Math.sin(place / 10))
  const parts = [encoder.encodeBuffer(hum), encoder.flush()].map((part) => new Uint8Array(part))
  await askAsDemoFarmer()
  // Held before the stub takes its place, or the stub would call itself for the servers' own
  // addresses.
  const servers = fetch
  const heard: { rate: number; len: number; speech: string }[] = []
  let reply: object = { err_no: 0, result: ['番茄多少钱，'] }
  vi.stubGlobal('fetch', async (address: string, init: RequestInit) => {
    if (!address.startsWith('https://speech.example')) return servers(address, init)
    // Asked only if no earlier test has left a token that still counts.
    if (address.includes('/oauth/')) return Response.json({ access_token: 'token', expires_in: 60 })
    heard.push(JSON.parse(init.body as string))
    return Response.json(reply)
  })
  Object.assign(speech, { address: 'https://speech.example', key: 'id:secret' })
  const recognise = async () => (await ask(recognizeSpeech, { file: new File(parts, 'voice.mp3') })).data

  expect(await recognise()).toMatchObject({ code: 1, result: '番茄多少钱。' })
  expect(heard[0]).toMatchObject({ rate: 16_000, len: Buffer.from(heard[0]!.speech, 'base64').length })
  // Two bytes a sample and 16,000 samples a second make this the length in seconds. It may be off
  // by less than a half, since mp3 encoding pads the sound.
  expect(heard[0]!.len / 2 / 16_000).toBeCloseTo(1, 0)
  // 3301 is among the codes for unclear speech, so the farmer may try again; 3305 isn't, and leads
  // to the advice to type.
  reply = { err_no: 3301 }
  expect(await recognise()).toMatchObject({ code: 0 })
  reply = { err_no: 3305 }
  expect(await recognise()).toMatchObject({ code: 2, msg: expect.stringContaining('请输入文字') })
})
