import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { fieldStations } from './tables'
import { startWarnings } from './warnings'

/** Codes to scan: as printed on stations that can be bound, on one that is bound, and on none of ours. */
export const sampleFieldStations = {
  free: ['202609020001', '202609020002', '202609020003'],
  taken: '202505200001',
  unknown: '200000000000',
}

const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 60 * 60 * 1000)

export async function fill(db: Database) {
  const address = '山东省潍坊市寿光市洛城街道'
  const place = { userId: demoUser.id, boundAt: daysAgo(590), warnedUntil: daysAgo(9) }
  const stations = await db
    .insert(fieldStations)
    .values([
      {
        ...place,
        code: sampleFieldStations.taken,
        name: '北坡苹果园',
        address: `${address}屯西村`,
        longitude: 118.83,
        latitude: 36.91,
        plantId: 1,
        plantName: '苹果',
        area: 18,
      },
      {
        ...place,
        code: '202505200002',
        name: '河东葡萄园',
        address: `${address}寨里村`,
        longitude: 118.86,
        latitude: 36.88,
        plantId: 2,
        plantName: '葡萄',
        area: 6.5,
      },
    ])
    .returning()
  // The warnings since then are noted at the first request.
  for (const { id } of stations) await startWarnings(db, id, place.warnedUntil)
  await db.insert(fieldStations).values(sampleFieldStations.free.map((code) => ({ code })))
}
