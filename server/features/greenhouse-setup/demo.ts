/*
 * Fills a database with the demo farmer's four greenhouses and with six controllers: three are
 * bound, one of them silent for a day, and three are free. The fourth greenhouse has none, so that
 * every state of a list can be seen.
 */
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { controllers, greenhouses } from './tables'

/** Codes to scan: as printed on controllers that can be bound, on one that is bound, and on none of ours. */
export const sampleControllers = {
  free: ['QL2607000311', 'QL2607000312', 'QL2607000313'],
  taken: 'QL2503000102',
  unknown: 'QL0000000000',
}

const day = 24 * 60 * 60 * 1000

export async function fill(db: Database) {
  // These go in first, as the controllers refer to them by id.
  await db.insert(greenhouses).values(
    [
      { id: 101, name: '1号番茄棚', crop: '番茄', picture: 'greenhouse-tomatoes.jpg' },
      { id: 102, name: '2号草莓棚', crop: '草莓', picture: 'greenhouse-strawberries.jpg' },
      { id: 103, name: '3号黄瓜棚', crop: '黄瓜', picture: 'greenhouse-cucumbers.jpg' },
      { id: 104, name: '育苗棚', crop: '辣椒', picture: 'greenhouse-seedlings.jpg' },
    ].map((greenhouse) => ({ ...greenhouse, userId: demoUser.id })),
  )
  await db
    .insert(controllers)
    .values([
      { code: 'QL2503000101', greenhouseId: 101 },
      { code: sampleControllers.taken, greenhouseId: 102 },
      { code: 'QL2503000103', greenhouseId: 103, silentSince: new Date(Date.now() - day) },
      ...sampleControllers.free.map((code) => ({ code })),
    ])
}
