/*
 * Fills the profile tables for the demo user: head picture, profile, one enterprise and its two
 * goods, and besides them an administrator's account. The demo user's own row must be there
 * before, since it is only updated.
 */
import { eq } from 'drizzle-orm'
import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { cropPicture } from '../../pictures/crops'
import { users } from '../../tables'
import { enterprises, farmGoods, profiles } from './tables'

/**
 * The ids are fixed, so this is meant for tables that don't hold these rows yet. The goods refer
 * to enterprise 101, which is therefore inserted before them.
 */
export async function fill(db: Database) {
  await db.update(users).set({ headPicture: '/wang-jianguo.png' }).where(eq(users.id, demoUser.id))
  await db.insert(users).values({
    id: 100031,
    name: '稷岚客服',
    phone: '13800138031',
    isAdministrator: true,
    createdAt: shanghai().subtract(200, 'day').toDate(),
  })
  const farmAddress = '山东省潍坊市寿光市孙家集街道三元朱村'
  await db.insert(profiles).values({
    userId: demoUser.id,
    signature: '种好棚，吃好菜',
    farmName: '建国家庭农场',
    farmAddress,
    contact: demoUser.name,
  })
  await db.insert(enterprises).values({
    id: 101,
    ownerId: demoUser.id,
    name: '建国家庭农场',
    contact: demoUser.name,
    phone: '05365268800',
    address: farmAddress,
    brief: '三代人种大棚，四座日光温室常年出菜，采收当天发货。',
    products: '番茄、草莓、黄瓜和辣椒，每批都能扫码溯源。',
  })
  await db.insert(farmGoods).values([
    { id: 101, enterpriseId: 101, title: '普罗旺斯番茄', picture: cropPicture('番茄'), price: 12 },
    { id: 102, enterpriseId: 101, title: '红颜草莓', picture: cropPicture('草莓'), price: 56 },
  ])
}
