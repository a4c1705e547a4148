/*
 * Tests the limits on trying out device codes and on binding devices. Ten unknown codes may be
 * asked for before further ones are refused, and a user may add twenty new devices a day. The
 * count of attempts outlives a test, so each one clears it before it relies on it. Requests are
 * made from the samples of the features, with the device code replaced.
 */
import { expect, test } from 'vitest'
import { askAs, askAsDemoFarmer, newIdempotencyKey, registerStranger } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { loadSamples } from '../../features'
import { forgetAttempts } from '../../rateLimit'
import { sampleCameras } from '../cameras/demo'
import { cameras } from '../cameras/tables'
import { sampleControllers, sampleFertigationMachine } from '../greenhouse/demo'
import { sampleFieldStations } from '../stations/demo'
import { bindCamera, bindCameraToGreenhouse, checkCameraCode, getCameraByCode } from '@/features/cameras/operations'
import { bindFertigationMachine } from '../../../src/features/greenhouse/fertigation/operations'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
} from '../../../src/features/greenhouse/binding/operations'
import { bindFieldStation, checkFieldStationCode } from '@/features/stations/operations'
import { ask } from '@/shell/ask'

const [camera = ''] = sampleCameras.free
const [controller = ''] = sampleControllers.free
const [station = ''] = sampleFieldStations.free
const machine = sampleFertigationMachine

/**
 * Gathered from all features, so that the tests can take valid fields for an operation and need
 * not list them here.
 */
const samples = (await loadSamples()).flatMap((feature) => feature.samples)

// code is the name of the field in which the operation expects the device code, and free is a
// device that can be bound.
test.each([
  { asking: 'whether a camera is free', operation: checkCameraCode, code: 'equipmentCode', free: camera },
  { asking: 'for a camera', operation: getCameraByCode, code: 'equipmentCode', free: camera },
  { asking: 'to bind a camera', operation: bindCamera, code: 'deviceId', free: camera },
  { asking: 'to bind a camera to a greenhouse', operation: bindCameraToGreenhouse, code: 'deviceId', free: camera },
  { asking: 'for a controller', operation: fetchControllerRegistration, code: 'file', free: controller },
  { asking: 'to bind a controller', operation: bindGreenhouseController, code: 'did', free: controller },
  { asking: 'to bind a fertigation machine', operation: bindFertigationMachine, code: 'device_id', free: machine },
  { asking: 'whether a station is free', operation: checkFieldStationCode, code: 'equipmentCode', free: station },
  { asking: 'to bind a station', operation: bindFieldStation, code: 'deviceId', free: station },
])('nobody finds a device by asking $asking with one code after the other', async ({ operation, code, free }) => {
  await askAsDemoFarmer()
  // Without this the guesses of the row before would still count, and the first ten would not get
  // through.
  await forgetAttempts(db, 'device codes')
  const sample = samples.find((sample) => sample.operation === operation)!
  // The code is spread last, so it replaces the one in the sample.
  const known = { ...(await sample.fields(db)), [code]: free }
  const lookUp = async (fields: object) => (await ask(sample.operation, fields)).statusCode
  for (let guess = 0; guess < 10; guess++) expect(await lookUp({ ...known, [code]: `guess${guess}` })).not.toBe(429)
  // The eleventh request names a real, free device and is refused all the same, so the answer does
  // not give away that the code exists.
  expect(await lookUp(known)).toBe(429)
})

test('whoever scans a device of another kind reads which, and has guessed nothing', async () => {
  await askAsDemoFarmer()
  await forgetAttempts(db, 'device codes')
  const look = async (equipmentCode: string) => (await ask(checkCameraCode, { equipmentCode })).data.msg
  // Eleven scans are one more than the guesses allowed. As the code belongs to a known device of
  // another kind, they use none of them up.
  for (let scan = 0; scan < 11; scan++) expect(await look('QL2607000311')).toContain('这是青庐大棚控制器的设备码')
  // These ten codes belong to no device and use up what is allowed, so the next question meets the
  // limit.
  for (let guess = 0; guess < 10; guess++) await look(`QL2000000${guess}`)
  expect(await look('QL20260718')).toBe('操作太频繁，请 60 分钟后再试')
})

test('no user binds a whole shipment by counting its codes on, and what is theirs can always be bound again', async () => {
  // QL20280001 to QL20280022, consecutive as in a shipment and more than the twenty of one day.
  const codes = Array.from({ length: 22 }, (_, place) => `QL${20280001 + place}`)
  await db.insert(cameras).values(codes.map((code) => ({ code, name: '' })))
  const { fields } = samples.find(({ operation }) => operation === bindCamera)!
  // Each call has a new key, so binding the same code again is a request of its own and not a
  // repetition of the first.
  const bind = async (deviceId: string) =>
    (await ask(bindCamera, { ...(await fields(db)), deviceId } as never, newIdempotencyKey())).data
  const look = async (equipmentCode: string) => (await ask(checkCameraCode, { equipmentCode })).data

  // A new account, so no device added earlier counts towards the twenty.
  await askAs(await registerStranger())
  for (const code of codes.slice(0, 20)) {
    await look(code)
    expect(await bind(code)).toMatchObject({ code: 1 })
  }
  const refusal = { msg: '一天最多添加20台新设备，请明天再试' }
  // The refusal comes at the look already, before the user tries to bind.
  expect(await look(codes[20]!)).toMatchObject(refusal)
  expect(await bind(codes[20]!)).toMatchObject(refusal)
  for (let guess = 0; guess < 11; guess++) await look(`QL2000000${guess}`)
  // Neither the full day nor the eleven wrong guesses stand in the way of a device that the user
  // has bound before.
  expect(await bind(codes[0]!)).toMatchObject({ code: 1 })

  await askAsDemoFarmer()
  await forgetAttempts(db, 'device codes')
  // The limit belonged to the other user and not to the device, so someone else can bind the same
  // code.
  expect(await bind(codes[20]!)).toMatchObject({ code: 1 })
  expect(await look(codes[0]!)).toMatchObject({ msg: '设备已被绑定' })
})
