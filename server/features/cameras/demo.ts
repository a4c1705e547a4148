import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { cameras } from './tables'

/** A camera that nobody has bound yet. */
export const freeCamera = 'QL20260718'

export async function fill(db: Database) {
  await db.insert(cameras).values([
    { code: 'QL20250311', userId: demoUser.id, name: '一号棚番茄' },
    { code: 'QL20250312', userId: demoUser.id, name: '二号棚黄瓜' },
    { code: 'QL20250406', userId: demoUser.id, name: '东地头大门' },
    { code: freeCamera, name: '青瞭摄像头' },
  ])
}
