import { and, eq, isNull } from 'drizzle-orm'
import type { Plot } from '../../../src/features/plantings/plots/operations'
import type { Database } from '../../database'
import { own } from '../../own'
import { plantings, plots } from './tables'

export const whereGrowing = and(isNull(plantings.finishedAt), isNull(plantings.deletedAt))

/** A user's land, as every list of it shows it. */
export async function plotsOf(db: Database, user: number): Promise<Plot[]> {
  const land = await own(db, user, plots).list().orderBy(plots.id)
  const growing = await own(db, user, plantings).list(whereGrowing).orderBy(plantings.id)
  return land.map(({ id, name, area, address, latitude, longitude }) => {
    const onIt = growing.filter(({ plotId }) => plotId === id)
    return {
      massif_id: String(id),
      massif_name: name,
      massif_area: area,
      addressIn: address,
      latitude,
      longitude,
      free_area: Math.max(0, inMu(area - sumOfAreas(onIt))),
      grows: onIt.map(({ cropName, plantedArea }) => `${cropName}${plantedArea}亩`),
    }
  })
}

/** How much of a plot is planted now. Locks the plot until the transaction ends. */
export async function plantedOn(db: Database, user: number, plotId: number): Promise<number> {
  await own(db, user, plots).list(plotId).for('update')
  return sumOfAreas(await own(db, user, plantings).list(and(eq(plantings.plotId, plotId), whereGrowing)))
}

/** Mu with their decimals, not 0.30000000000000004 of them. */
export const inMu = (area: number) => Number(area.toFixed(3))

export const sumOfAreas = (rows: { plantedArea: number }[]) =>
  inMu(rows.reduce((sum, { plantedArea }) => sum + plantedArea, 0))
