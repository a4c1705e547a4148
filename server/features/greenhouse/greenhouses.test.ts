/*
 * Checks the greenhouse list and the binding of controllers and fertigation machines as seen by
 * two accounts, the demo farmer and a stranger. Bindings last from test to test, since nothing is
 * reset in between, so the first test sees the demo data before any greenhouse is added. Some
 * requests are started together on purpose, to show that a device ends up in one place only.
 */
import { expect, test } from 'vitest'
import { askAs, askAsDemoFarmer, newIdempotencyKey, registerStranger } from '../../../tests/harness/farmer'
import { db } from '../../../tests/harness/servers'
import { demoGreenhouses, sampleControllers, sampleFertigationMachine } from './demo'
import { greenhouses } from './tables'
import { bindFertigationMachine } from '../../../src/features/greenhouse/fertigation/operations'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
} from '../../../src/features/greenhouse/binding/operations'
import { createGreenhouse } from '../../../src/features/greenhouse/creation/operations'
import { listGreenhouses } from '../../../src/features/greenhouse/list/operations'
import { ask, fetchResult } from '@/shell/ask'

const stranger = await registerStranger()

test('the greenhouses whose controllers report come with their readings', async () => {
  await askAsDemoFarmer()
  const { data } = await ask(listGreenhouses)
  const list = data.result ? data.result.mapList : []
  // Looks at whether the fields are there, not at their values: the cucumbers' silent controller
  // still has an update time but no readings.
  const told = list.map((greenhouse) => [greenhouse.gh_name, 'asd' in greenhouse, 'data_update_time' in greenhouse])
  expect(told).toEqual([
    ['1号番茄棚', true, true],
    ['2号草莓棚', true, true],
    ['3号黄瓜棚', false, true],
    ['育苗棚', false, false],
  ])
})

test('a controller is found by the code printed on it, however somebody types it', async () => {
  await askAsDemoFarmer()
  const find = (code: string) => ask(fetchControllerRegistration, { file: `${code}.json` })
  const { free, taken, unknown } = sampleControllers
  // Small letters, spaces and full-width digits all lead to QL2607000311.
  expect((await find('ql26 0700 ０３１１')).data).toMatchObject({ did: free[0] })
  expect((await find(taken)).data).toMatchObject({ did: taken, gh_name: '2号草莓棚' })
  expect(await find(unknown)).toMatchObject({ statusCode: 404 })

  await askAs(stranger)
  expect((await find(taken)).data).toEqual({ code: 0, msg: '设备已被其他人绑定', result: '' })
})

test('a controller stays where it was bound first, also when two people bind it at once', async () => {
  const [did = '', other] = sampleControllers.free
  // As many characters as its field takes.
  const ghname = '寿光东地二十亩的四号辣椒大棚🌶'
  const create = async () => {
    const greenhouse = { ghimg: '', ghaddress: '', ghlng: 0, ghLat: 0, selectProduct: '辣椒', selectProductId: 30 }
    return (await fetchResult(
      createGreenhouse,
      {
        ...greenhouse,
        ghname,
        ghstate: 1,
        ghdatastate: '0',
        ghisauto: 0,
      },
      newIdempotencyKey(),
    ))!
  }
  const bind = async (ghid: number, code = did) => (await ask(bindGreenhouseController, { did: code, ghid })).data.msg

  // Both calls return a function that switches back to that account later, without registering or
  // signing in again.
  const turnToStranger = await askAs(stranger)
  const theirs = await create()
  const turnToFarmer = await askAsDemoFarmer()
  const [first, second] = [await create(), await create()]
  // Not awaited, so that the stranger's binding starts while this one is still under way.
  const bindings = [bind(first)]
  turnToStranger()
  bindings.push(bind(theirs))
  // Either side may win the race; sorting makes the comparison independent of which one did.
  expect((await Promise.all(bindings)).sort()).toEqual(['操作成功', '设备已被其他人绑定'])
  // Still asked as the stranger, to whom the farmer's greenhouse doesn't exist.
  expect(await bind(first, other)).toBe('找不到该大棚')

  turnToFarmer()
  // Now two greenhouses of the same farmer compete. One must get the controller, and the list then
  // shows it exactly once.
  expect(await Promise.all([bind(first, other), bind(second, other)])).toContain('操作成功')
  const { mapList } = (await fetchResult(listGreenhouses))!
  expect(mapList.filter((greenhouse) => greenhouse.did === other)).toEqual([
    expect.objectContaining({ gh_name: ghname }),
  ])
  expect(await bind(await create(), sampleControllers.taken)).toBe('这台设备已在「2号草莓棚」')
})

test('a fertigation machine stays where it was bound first', async () => {
  const { tomatoes, strawberries } = demoGreenhouses
  const bind = async (greenhouse: number, device_id = sampleFertigationMachine) => {
    const fields = { device_id, greenhouse_id: String(greenhouse), url_config: '', equipment_name: '水肥机' } as const
    return (await ask(bindFertigationMachine, fields)).data.msg
  }
  await askAsDemoFarmer()
  // Binding again to the same greenhouse succeeds, so a repeated request does no harm.
  expect([await bind(tomatoes), await bind(tomatoes)]).toEqual(['操作成功', '操作成功'])
  expect([await bind(strawberries), await bind(tomatoes, 'SF0')]).toEqual(['这台设备已在「1号番茄棚」', '找不到设备'])

  // The stranger needs a greenhouse of their own here; without one, the request would fail at the
  // greenhouse and never get as far as the taken machine.
  const [theirs] = await db.insert(greenhouses).values({ userId: 99_999, name: '', picture: '', crop: '' }).returning()
  await askAs(stranger)
  expect([await bind(tomatoes), await bind(theirs!.id)]).toEqual(['找不到该大棚', '设备已被其他人绑定'])
})
