/*
 * Holds an example request for each operation on dealers and consignments. Most have fixed fields
 * that fit the demo's rows; those that change or delete a consignment first insert one and use its
 * id.
 */
import * as consignment from '../../../src/features/dealers/consignment/operations'
import * as asked from '../../../src/features/dealers/operations'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { consignments } from './tables'

/**
 * Serves for adding and for changing. The empty phone is allowed, while goods, contact and address
 * must be filled.
 */
const sale = {
  salecrop: '黄瓜',
  salecropvalue: '2000',
  saleprice: 4,
  salecontacts: '王建国',
  salephone: '',
  salespecifications: '三元朱村村东大棚',
}

async function offerMore(db: Database) {
  // Next to the demo's own 101 and below 1001, where the database starts to count. As the id is
  // fixed, a second insert without a reset in between would break the primary key.
  const id = 102
  await db.insert(consignments).values({
    id,
    userId: demoUser.id,
    goods: '草莓',
    quantity: '500',
    price: 40,
    createdAt: new Date(),
    contact: '王建国',
    phone: '',
    address: '三元朱村村东大棚',
  })
  return id
}

/**
 * markDealer names its code because collecting answers with isCollected.
 */
export const samples = [
  sample(asked.listDealersByRegion, { pageIndex: 0, provinces: '山东', city: '济南市', sctecedState: 1 }),
  sample(asked.countDealersByGrade, {}),
  sample(asked.searchDealers, { pageIndex: 1, content: '山东', state: '' }),
  sample(asked.listDealersByTrade, { pageIndex: 1, yxtype: 3, type: 1, countriesId: 15 }),
  sample(asked.getDealer, { id: '101' }),
  sample(asked.markDealer, { channelId: 102, type: 2, collect: 1 }, { code: asked.isCollected }),
  sample(asked.listCollectedDealers, { type: 2, pageIndex: 0 }),
  sample(asked.listViewedDealers, { type: 1, pageIndex: 0 }),

  sample(consignment.addConsignmentSale, sale),
  sample(consignment.listConsignmentSales, {}),
  sample(consignment.updateConsignmentSale, async (db) => ({ ...sale, id: await offerMore(db) })),
  sample(consignment.deleteConsignmentSale, async (db) => ({ id: await offerMore(db) })),
  sample(consignment.loadUserContactForSale, {}),
]
