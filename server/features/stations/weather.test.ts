import { expect, test } from 'vitest'
import { signed } from './weatherHandlers'

test('the address service gets a signature, and never the key that made it', () => {
  const fields = signed('寿光市', '123456:0123456789abcdef0123456789abcdef01234567', 1_600_000_000_000)
  expect(fields).toEqual({
    app_id: '123456',
    method: 'cloud.address.cleanse',
    ts: '1600000000000',
    data: '{"multimode":false,"address":"寿光市","cleanTown":true}',
    sign: 'a584babed29a350fa91c63580e9d0bb2',
  })
})
