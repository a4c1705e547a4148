/*
 * Fills the shop's tables with the assortment and gives the demo user two addresses. That user
 * must already be stored, since each address refers to a row in `users`.
 */
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { goods, packages } from './assortment'
import { shippingAddresses, shopGoods, shopPackages } from './tables'

export async function fill(db: Database) {
  await db.insert(shopGoods).values(goods)
  await db.insert(shopPackages).values(packages)

  // One string for both addresses, as the column holds the region as JSON text.
  const region = JSON.stringify({ province: '山东省', city: '潍坊市', area: '寿光市' })
  // Only the first takes labels; the second falls back to the column's default, false.
  await db.insert(shippingAddresses).values([
    {
      userId: demoUser.id,
      consignee: '王建国',
      phone: '13800138000',
      region,
      street: '洛城街道屯西村 26 号',
      postCode: '262700',
      takesLabels: true,
    },
    {
      userId: demoUser.id,
      consignee: '王小雨',
      phone: '13800138001',
      region,
      street: '圣城街道农资大厅 3 号门',
      postCode: '262700',
    },
  ])
}
