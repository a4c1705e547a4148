/*
 * Tests greenhouses and the devices bound to them, asking by turns as the demo farmer and as a
 * stranger. Whoever signed in last asks the questions that follow, so the place of each sign-in
 * decides whose greenhouse a step is about. Within a test the steps build on each other: a refusal
 * often depends on what was bound a few lines before.
 */
import { expect, test } from 'vitest'
import { askAs, askAsDemoFarmer, registerStranger } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { demoGreenhouses, sampleControllers, sampleFertigationMachine } from './demo'
import { greenhouses } from './tables'
import {
  bindFertigationMachine,
  bindGreenhouseController,
  createGreenhouse,
  fetchControllerRegistration,
  listGreenhouses,
} from '@/features/greenhouse-setup/operations'
import { ask, fetchResult } from '@/shell/ask'

const stranger = await registerStranger()

test('the greenhouses whose controllers report come with their readings', async () => {
  await askAsDemoFarmer()
  const { data } = await ask(listGreenhouses)
  const list = data.result ? data.result.mapList : []
  // Keeps the name, whether readings came along and whether a report time did. The third
  // greenhouse has a time without readings, and the fourth has neither.
  const told = list.map((greenhouse) => [greenhouse.gh_name, 'asd' in greenhouse, 'data_update_time' in greenhouse])
  expect(told).toEqual([
    ['1号番茄棚', true, true],
    ['2号草莓棚', true, true],
    ['3号黄瓜棚', false, true],
    ['育苗棚', false, false],
  ])
})

test('the registration service knows controllers by the code printed on them', async () => {
  await askAsDemoFarmer()
  const { taken, unknown } = sampleControllers
  const known = await ask(fetchControllerRegistration, { file: `${taken}.json` })
  expect(known).toMatchObject({ statusCode: 200, data: { did: taken } })
  expect(await ask(fetchControllerRegistration, { file: `${unknown}.json` })).toMatchObject({ statusCode: 404 })
})

test('a controller belongs to whoever binds it first, and moves only among their greenhouses', async () => {
  const [did = ''] = sampleControllers.free
  const create = async () => {
    const greenhouse = { ghimg: '', ghaddress: '', ghlng: 0, ghLat: 0, selectProduct: '辣椒', selectProductId: 30 }
    return (await fetchResult(createGreenhouse, {
      ...{ ...greenhouse, ghname: '试验棚' },
      ...{ ghstate: 1, ghdatastate: '0', ghisauto: 0 },
    }))!
  }
  const bind = async (ghid: number, code = did) => (await ask(bindGreenhouseController, { did: code, ghid })).data.msg

  await askAsDemoFarmer()
  const [first, second] = [await create(), await create()]
  // Two equal requests at once both have to succeed, since binding a controller where it already
  // is changes nothing.
  expect(await Promise.all([bind(first), bind(first)])).toEqual(['操作成功', '操作成功'])
  expect(await bind(first, sampleControllers.free[1])).toMatch('已经绑定了其他设备')
  // The controller leaves the first greenhouse for the second, as both have the same owner.
  expect(await bind(second)).toBe('操作成功')
  expect(await bind(second, sampleControllers.unknown)).toMatch('找不到设备')

  await askAs(stranger)
  // Another user's greenhouse is answered as if it didn't exist.
  expect(await bind(first)).toMatch('找不到该大棚')
  const theirs = await create()
  expect(await bind(theirs)).toMatch('已被其他人绑定')
  expect(await bind(theirs, sampleControllers.taken)).toMatch('已被其他人绑定')

  await askAsDemoFarmer()
  const { mapList } = (await fetchResult(listGreenhouses))!
  const holders = mapList.filter((greenhouse) => greenhouse.did === did)
  // Only the second greenhouse holds the controller: the move emptied the first, and the
  // stranger's attempts changed nothing.
  expect(holders.map(({ id }) => id)).toEqual([second])
})

test('a fertigation machine that somebody has bound is refused to others', async () => {
  const { tomatoes, strawberries } = demoGreenhouses
  const bind = async (greenhouse: number, device_id = sampleFertigationMachine) => {
    const fields = { device_id, greenhouse_id: String(greenhouse), url_config: '', equipment_name: '水肥机' } as const
    return (await ask(bindFertigationMachine, fields)).data.code
  }
  await askAsDemoFarmer()
  // The machine is bound and then moved, with 1 for each; the code SF0 is refused with 3.
  expect([await bind(tomatoes), await bind(strawberries), await bind(tomatoes, 'SF0')]).toEqual([1, 1, 3])

  const [theirs] = await db.insert(greenhouses).values({ userId: 99_999, name: '', picture: '', crop: '' }).returning()
  await askAs(stranger)
  // The demo farmer's greenhouse gives 3, whereas the new one gets as far as the machine, which is
  // taken: 902.
  expect([await bind(tomatoes), await bind(theirs!.id)]).toEqual([3, 902])
})
