import { h } from 'vue'
import { expect, test } from 'vitest'
import { openPhone } from '../../../tests/harness/phone'
import { linkFrom } from '@/runtime/pages/route'

test('the home leads to a service, to an article and to more of them, and stays as it was left', async () => {
  const phone = await openPhone({ at: '/pages/index/index' })
  await phone.tap('算盘')
  await phone.tap(/^流通成本计算器/)
  await phone.isAt('/pages/services/businessmanagement/Currentcost/Currentcost')
  await phone.tap('返回')
  await phone.tap('返回')

  await phone.tap('政策')
  await phone.tap(/大棚保险怎么买/)
  await phone.isAt('/pages/services/search/guidance/articleDetail')
  await phone.see('报案')
  await phone.tap('返回')
  await phone.see('大棚保险怎么买')

  await phone.tap('更多')
  await phone.tap(/^市场新品种/)
  await phone.isAt('/pages/services/information/model?classify=1')
  await phone.see('三个草莓品种怎么选')
})

test('a tile sleeps until its page is built', async () => {
  const services = await openPhone({ at: '/pages/services/services' })
  await services.tap('植保专家')
  await services.isAt('/pages/Question/expert/Concerned/Concerned?id=3')

  const page = async () => {
    const { default: TileGrid } = await import('@/components/TileGrid.vue')
    const tiles = [{ name: '渠道', picture: 'dealers', page: linkFrom('/pages/no/such') }]
    return { default: () => h(TileGrid, { tiles, columns: 4 }) }
  }
  const phone = await openPhone({ page })
  expect(await phone.control(/渠道.*敬请期待/)).toHaveProperty('disabled', true)
})
