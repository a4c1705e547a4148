import { expect, test } from 'vitest'
import { visitor } from '../../../tests/harness/visitor'
import { searchAll } from '@/features/search/operations'

test('a search looks through every kind of content for what somebody typed', async () => {
  const { ask } = visitor()
  const find = async (keyWord: string) => {
    const { result } = (await ask(searchAll, { type: 0, keyWord, size: 20, start: 0 })).data
    if (!result) throw new Error('没有结果')
    return result
  }
  const tomatoes = await find('西红柿')
  expect(tomatoes.insectpestsresult).toHaveLength(12)
  expect(tomatoes.stardandresult).toHaveLength(2)
  expect(tomatoes.ansandreplyresult.length).toBeGreaterThan(0)
  expect((await find('番茄灰霉病')).insectpestsresult).toEqual([{ plant_name: '番茄', name: '灰霉病' }])
  expect((await find('叶片轮纹')).insectpestsresult).toContainEqual({ plant_name: '番茄', name: '早疫病' })
  for (const nowhere of ['%', '_', '\\', "'"]) {
    for (const found of Object.values(await find(nowhere))) expect(found, nowhere).toEqual([])
  }
})
