// @vitest-environment node
import { once } from 'node:events'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'
import { expect, test } from 'vitest'
import { connect } from '../../tests/harness/servers'
import { refusesFrames } from './webPages'
import { phoneServer } from '@/runtime/phone/operations'

test.each([
  [{}, false],
  [{ 'x-frame-options': 'SAMEORIGIN' }, true],
  [{ 'content-security-policy': "default-src 'self'" }, false],
  [{ 'content-security-policy': "default-src 'self'; frame-ancestors 'self'" }, true],
  [{ 'content-security-policy': 'frame-ancestors https://partner.example' }, true],
  [{ 'content-security-policy': 'frame-ancestors *', 'x-frame-options': 'DENY' }, false],
])('a site that answers %o refuses frames: %s', (headers, isRefused) => {
  expect(refusesFrames(headers)).toBe(isRefused)
})

test('nobody gets our own network asked', async () => {
  let asked = 0
  // Port 0 lets the system choose a free one, which can be read only once the server listens.
  const inside = createServer((_, response) => response.end(String(++asked))).listen(0)
  await once(inside, 'listening')
  const { port } = inside.address() as AddressInfo
  for (const host of ['127.0.0.1', 'localhost', '[::1]', '[::ffff:127.0.0.1]', '0.0.0.0', '2130706433']) {
    const response = await connect()(`${phoneServer}/web-page/refusal`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ address: `http://${host}:${port}/` }),
    })
    expect(await response.json(), host).toMatchObject({ result: { isRefused: false } })
  }
  // The answers alone prove little, as this server sends no header that refuses frames.
  expect(asked).toBe(0)
  inside.close()
})
