import type { Plot } from '../../../src/features/plantings/plots/operations'
import type { Database } from '../../database'
import { own } from '../../own'
import { plots } from './tables'

/** A user's land, as every list of it shows it. */
export async function plotsOf(db: Database, user: number): Promise<Plot[]> {
  const land = await own(db, user, plots).list().orderBy(plots.id)
  return land.map(({ id, name, area, address, latitude, longitude }) => ({
    ...{ massif_id: String(id), massif_name: name, massif_area: area },
    ...{ addressIn: address, latitude, longitude },
  }))
}
