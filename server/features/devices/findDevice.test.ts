import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { loadSamples } from '../../features'
import { forgetAttempts } from '../../rateLimit'
import { bindCamera, bindCameraToGreenhouse, checkCameraCode, getCameraByCode } from '@/features/cameras/operations'
import { bindFertigationMachine } from '../../../src/features/greenhouse/fertigation/operations'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
} from '../../../src/features/greenhouse/binding/operations'
import { bindFieldStation, checkFieldStationCode } from '@/features/stations/operations'
import { ask } from '@/shell/ask'

const samples = (await loadSamples()).flatMap((feature) => feature.samples)

test.each([
  { asking: 'whether a camera is free', operation: checkCameraCode, code: 'equipmentCode' },
  { asking: 'for a camera', operation: getCameraByCode, code: 'equipmentCode' },
  { asking: 'to bind a camera', operation: bindCamera, code: 'deviceId' },
  { asking: 'to bind a camera to a greenhouse', operation: bindCameraToGreenhouse, code: 'deviceId' },
  { asking: 'for a controller', operation: fetchControllerRegistration, code: 'file' },
  { asking: 'to bind a controller', operation: bindGreenhouseController, code: 'did' },
  { asking: 'to bind a fertigation machine', operation: bindFertigationMachine, code: 'device_id' },
  { asking: 'whether a station is free', operation: checkFieldStationCode, code: 'equipmentCode' },
  { asking: 'to bind a station', operation: bindFieldStation, code: 'deviceId' },
])('nobody finds a device by asking $asking with one code after the other', async ({ operation, code }) => {
  await askAsDemoFarmer()
  await forgetAttempts(db, 'device codes')
  const sample = samples.find((sample) => sample.operation === operation)!
  const known = await sample.fields(db)
  const lookUp = async (fields: object) => (await ask(sample.operation, fields)).statusCode
  for (let guess = 0; guess < 10; guess++) expect(await lookUp({ ...known, [code]: `guess${guess}` })).not.toBe(429)
  expect(await lookUp(known)).toBe(429)
})

test('whoever scans a device of another kind reads which, and has guessed nothing', async () => {
  await askAsDemoFarmer()
  await forgetAttempts(db, 'device codes')
  const look = async (equipmentCode: string) => (await ask(checkCameraCode, { equipmentCode })).data.msg
  for (let scan = 0; scan < 11; scan++) expect(await look('QL2607000311')).toContain('这是青庐大棚控制器的设备码')
  for (let guess = 0; guess < 10; guess++) await look(`QL2000000${guess}`)
  expect(await look('QL20260718')).toBe('操作太频繁，请 60 分钟后再试')
})
