import { shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { madeUpPhone } from '../../madeUpPhone'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
import { advisers } from './advisers'
import { experts, follows } from './tables'

const neighbours = [
  { id: 100011, name: '李秀兰', headPicture: '/li-xiulan.png', farmAddress: '山东省潍坊市寿光市洛城街道' },
  { id: 100012, name: '张大勇', headPicture: '/zhang-dayong.png', farmAddress: '山东省潍坊市寿光市稻田镇' },
  { id: 100013, name: '赵玉梅', headPicture: '/zhao-yumei.png', farmAddress: '山东省潍坊市寿光市孙家集街道' },
  { id: 100014, name: '孙老根', headPicture: '/sun-laogen.png', farmAddress: '山东省潍坊市寿光市文家街道' },
]

/** Who the farmer's neighbours and the experts are; what they write stands in the community's demo data. */
export async function fill(db: Database) {
  const people = [
    ...neighbours,
    // They have a phone and no password, so that the operator can let them in with a new one.
    ...advisers.map((adviser) => ({ ...adviser, id: adviser.userId, phone: madeUpPhone(adviser.userId) })),
  ]
  const createdAt = shanghai().subtract(200, 'day').toDate()
  await db.insert(users).values(people.map((person) => ({ ...person, createdAt })))
  await db.insert(profiles).values(people.map(({ id: userId, farmAddress }) => ({ userId, farmAddress })))
  await db.insert(experts).values(advisers)
  await db.insert(follows).values([
    { userId: demoUser.id, followedId: advisers[0]!.userId },
    { userId: neighbours[0]!.id, followedId: demoUser.id },
  ])
}
