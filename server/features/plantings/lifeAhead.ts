import { inArray } from 'drizzle-orm'
import { readDateTime } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { stagesOf } from '../standards/stages'
import { stages } from '../standards/tables'
import type { PlannedStage } from './plan'

type Stage = typeof stages.$inferSelect

/**
 * The stages that a planting of a product has ahead of it: all of them for what is sown or set, and those until the end
 * of the next harvest for trees and vines, which are in the midst of theirs.
 */
export async function lifeAhead(db: Database, productId: number, startsOn: string): Promise<PlannedStage[]> {
  const life = await stagesOf(db, productId)
  const ids = life.map(({ id, refId }) => refId ?? id)
  const calendar = await db.select().from(stages).where(inArray(stages.id, ids))
  return calendar.some(({ yearDay }) => yearDay) ? untilHarvest(life, calendar, startsOn) : life
}

const harvest = '采收期'

function untilHarvest(life: Stage[], calendar: Stage[], startsOn: string): PlannedStage[] {
  const newYear = readDateTime(startsOn).startOf('year')
  const today = readDateTime(startsOn).diff(newYear, 'day') + 1
  const yearLength = newYear.add(1, 'year').diff(newYear, 'day')

  const begins = daysOfYear(life, calendar)
  const stagesFrom = (daysBefore: number) =>
    life.flatMap((stage, place) => {
      const first = Math.max(today, daysBefore + (place ? begins[place]! : 1))
      const days = daysBefore + Math.min(begins[place + 1] ?? yearLength + 1, yearLength + 1) - first
      return days > 0 ? [{ ...stage, days, passed: first - daysBefore - begins[place]! }] : []
    })
  const restOfYear = stagesFrom(0)
  const ahead = [...restOfYear, ...stagesFrom(yearLength)]
  const isHarvest = ({ name, refId }: Stage) =>
    name === harvest || calendar.some((stage) => stage.id === refId && stage.name === harvest)
  const last = ahead.findIndex(isHarvest)
  return last < 0 ? restOfYear : ahead.slice(0, last + 1)
}

/**
 * On which day of the year each stage begins. Users make the stages of their own copies longer or shorter, and what comes
 * after moves along. Where they took one out, its time passes all the same.
 */
function daysOfYear(life: Stage[], calendar: Stage[]): number[] {
  let next = 1
  let known = 1
  return life.map(({ id, refId, days }) => {
    const original = calendar.find((stage) => stage.id === (refId ?? id))
    if (original?.yearDay) {
      next += Math.max(0, original.yearDay - known)
      known = original.yearDay + original.days
    }
    next += days
    return next - days
  })
}
