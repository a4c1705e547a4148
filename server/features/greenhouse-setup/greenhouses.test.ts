import { expect, test } from 'vitest'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import { sampleControllers } from './demo'
import { fetchControllerRegistration, listGreenhouses } from '@/features/greenhouse-setup/operations'
import { ask } from '@/shell/ask'

test('the greenhouses whose controllers report come with their readings', async () => {
  await askAsDemoFarmer()
  const { data } = await ask(listGreenhouses)
  const list = data.result ? data.result.mapList : []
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
