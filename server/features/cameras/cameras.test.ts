/*
 * Tests cameras from outside, through the operations a phone uses: the alerts they report over
 * time, who gets a camera when two ask, who may see its film, and whether the film follows the
 * watched crop. The servers, the database and the sample cameras are shared by the whole file, so
 * bindings and watched crops set in one test remain for the next. Where two people matter, each
 * has a browser of their own.
 */
import { expect, test, vi } from 'vitest'
import { pass, startClock } from '../../../tests/harness/clock'
import { askAsDemoFarmer, registerStranger } from '../../../tests/harness/farmer'
import { signIn } from '../../../tests/harness/phone'
import { connect, db } from '../../../tests/harness/servers'
import { visitor } from '../../../tests/harness/visitor'
import type { PlantCrop } from '../../pictures/plants'
import { sickPlant } from '../knowledge/pictures'
import { demoUser } from '../../demo'
import { sampleCameras } from './demo'
import { sights } from './sights'
import { cameras } from './tables'
import {
  bindCamera,
  cameraCode,
  checkCameraCode,
  getCameraDetail,
  getCameraStreamUrl,
  listCameraAlerts,
  setCameraWatchedCrop,
} from '@/features/cameras/operations'
import { nineCrops } from '@/features/standards/nineCrops'
import { ask, fetchResult } from '@/shell/ask'
import { bases } from '@/shell/settings'

/**
 * In seconds, as pass takes them.
 */
const day = 24 * 60 * 60
/**
 * Registered once for the file, as the second user beside the demo farmer.
 */
const somebody = await registerStranger()

test('a camera with the built-in film reports diseases of its crop and people now and then, a real one nothing', async () => {
  startClock()
  // What cameras find depends on the day.
  vi.setSystemTime('2027-01-01T12:00:00+08:00')
  await askAsDemoFarmer()
  const read = async () => {
    // Listing isn't mere reading: the handler notes new sightings first, so each call brings the
    // alerts up to the present time.
    const days = (await fetchResult(listCameraAlerts))!.qingliaoWarnRuleList
    return days.flatMap(({ list }) => list)
  }
  // Bound to the same user and watching a crop, so it differs from the sample cameras by its
  // stream address.
  const real = {
    code: 'QL20990001',
    userId: demoUser.id,
    name: '真摄像头',
    watchedCrop: '番茄',
    watchedUntil: new Date(),
  }
  await db.insert(cameras).values({ ...real, streamAddress: 'https://example.com/live.m3u8' })
  // Alerts that exist already are set aside, and only those of the coming two weeks count.
  const before = await read()
  const detail = await fetchResult(getCameraDetail, { deviceId: sampleCameras.taken })
  const [watch] = detail!.distributionControlInfoList!
  expect(watch!.monitoringCrop).toBe('番茄')
  await ask(setCameraWatchedCrop, {
    id: watch!.id,
    deviceId: sampleCameras.taken,
    monitoringCrop: '西瓜',
    deviceImage: '',
  })

  pass(14 * day)
  const after = await read()
  const seen = after.filter(({ id }) => !before.some((old) => old.id === id))
  expect(seen.length).toBeGreaterThan(0)
  expect(seen.length).toBeLessThan(20)
  // The first two characters of a name tell its kind. 番茄 must be missing: the sample camera now
  // watches 西瓜, and the real one, which still watches 番茄, reports nothing.
  expect(new Set(seen.map(({ warnBh }) => warnBh.slice(0, 2)))).toEqual(new Set(['西瓜', '黄瓜', '陌生']))
  expect(seen.filter(({ warnInfo }) => warnInfo.includes('真摄像头'))).toEqual([])
  // Asking again at the same moment must not note the same sightings twice.
  expect(await read()).toEqual(after)
})

test('what cameras can see is in the library, with a picture', () => {
  // Nothing is expected outright: the test fails if sickPlant throws for a pair of crop and
  // disease.
  for (const [crop, diseases] of Object.entries(sights)) {
    for (const disease of Object.keys(diseases)) sickPlant(crop as PlantCrop, disease)
  }
})

test('of two who bind a camera at once one gets it, and nobody finds one by trying codes', async () => {
  const [code, free = ''] = sampleCameras.free
  // Posts the request by hand, since the two must bind at the same time, each from their own
  // browser.
  const bindAs = async (browser: ReturnType<typeof connect>, { uid }: { uid: string }) => {
    const body = JSON.stringify({ key: bindCamera.key, userId: uid, deviceId: code, plantType: 1, deviceName: '' })
    const headers = { 'Content-Type': 'application/json' }
    const answer = await browser(bases.iot + bindCamera.path, { method: 'POST', headers, body })
    return ((await answer.json()) as { code: number }).code
  }
  const [farmer, stranger] = [connect(), connect()]
  const [one, other] = [await signIn(farmer), await signIn(stranger, somebody)]
  const codes = await Promise.all([bindAs(farmer, one), bindAs(stranger, other)])
  // Either may win, so the codes are sorted before they are compared: one success and one refusal.
  expect(codes.sort((a, b) => a - b)).toEqual([1, cameraCode.bound])

  const guest = visitor()
  // Eleven made-up codes, QL20990 to QL209910, use up the guesses.
  const tries = Array.from({ length: 11 }, (_, place) => `QL2099${place}`)
  for (const equipmentCode of tries) await guest.ask(checkCameraCode, { equipmentCode })
  // This code exists and is free, yet the guest is stopped before learning so.
  expect((await guest.ask(checkCameraCode, { equipmentCode: free })).statusCode).toBe(429)
})

test('a camera shows itself to its owner alone', async () => {
  const farmer = connect()
  await signIn(farmer)
  const stranger = connect()
  await signIn(stranger, somebody)
  await askAsDemoFarmer()
  const address = await fetchResult(getCameraStreamUrl, { qingliaoId: sampleCameras.taken, starTime: 10 })
  const playlist = await (await farmer(address!)).text()
  // With the flag m, ^ and $ match at each line, so this picks the lines that name a piece, such
  // as 0.ts with whatever follows it.
  const pieces = playlist.match(/^\d\.ts\S*$/gm)!
  expect(pieces).toHaveLength(4)
  // The host x only makes the relative address complete; pathname then drops host and query.
  const piece = new URL(pieces[0]!, `http://x${address}`).pathname
  expect((await farmer(piece)).headers.get('content-type')).toBe('video/mp2t')
  // A stranger who is signed in and a browser that isn't get the same reply, for the playlist and
  // for a piece of it.
  for (const other of [stranger, connect()]) {
    expect((await other(address!)).status).toBe(404)
    expect((await other(piece)).status).toBe(404)
  }
})

test('a camera films each crop that it can watch', async () => {
  const farmer = connect()
  await signIn(farmer)
  await askAsDemoFarmer()
  const detail = await fetchResult(getCameraDetail, { deviceId: sampleCameras.taken })
  const { id } = detail!.distributionControlInfoList![0]!
  // Holds the contents of the films. Equal ones would fall together, so the size matches the
  // number of crops only if each film differs.
  const films = new Set<string>()
  for (const { name } of nineCrops) {
    const watch = { id, deviceId: sampleCameras.taken, monitoringCrop: name, deviceImage: '' }
    await fetchResult(setCameraWatchedCrop, watch)
    // Fetched anew for each crop, after the change, so that the playlist belongs to the crop just
    // set.
    const address = await fetchResult(getCameraStreamUrl, { qingliaoId: sampleCameras.taken, starTime: 10 })
    const [piece] = (await (await farmer(address!)).text()).match(/^0\.ts\S*$/m)!
    films.add(await (await farmer(address!.replace('live.m3u8', piece))).text())
  }
  expect(films.size).toBe(nineCrops.length)
})
