/*
 * Follows one free camera code from addable to bound on the page that `sampleCodes` serves, beside
 * a code that no camera has.
 */
import { eq } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../tests/harness/servers'
import { demoUser } from './demo'
import { sampleCameras } from './features/cameras/demo'
import { cameras } from './features/cameras/tables'
import { sampleCodes } from './sampleCodes'

test('each sample code says what would become of it now', async () => {
  const look = async () => (await sampleCodes(db).request('/samples')).text()
  const [code] = sampleCameras.free
  expect(await look()).toMatch(`<b>可以添加</b>${code}`)
  expect(await look()).toMatch(`<b>没有这台设备</b>${sampleCameras.unknown}`)

  // The page is read anew at each request, so the new owner shows at the next look.
  await db.update(cameras).set({ userId: demoUser.id }).where(eq(cameras.code, code!))
  expect(await look()).toMatch(`<b>已被绑定</b>${code}`)
})
