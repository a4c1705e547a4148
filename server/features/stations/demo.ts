import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { fieldStations } from './tables'

/** Codes to scan: as printed on stations that can be bound, on one that is bound, and on none of ours. */
export const sampleFieldStations = {
  free: ['QC20260902', 'QC20260903', 'QC20260904'],
  taken: 'QC20250520',
  unknown: 'QC20000000',
}

export async function fill(db: Database) {
  const address = '山东省潍坊市寿光市洛城街道'
  await db.insert(fieldStations).values([
    {
      code: sampleFieldStations.taken,
      userId: demoUser.id,
      name: '北坡苹果园',
      address: `${address}屯西村`,
      plantId: 1,
      plantName: '苹果',
      area: 18,
    },
    {
      code: 'QC20250521',
      userId: demoUser.id,
      name: '河东葡萄园',
      address: `${address}寨里村`,
      plantId: 2,
      plantName: '葡萄',
      area: 6.5,
    },
    ...sampleFieldStations.free.map((code) => ({ code })),
  ])
}
