import { dateText, readDateTime } from '../../../src/shell/dates'
import type { plantings } from './tables'

type Planting = typeof plantings.$inferSelect

/** The day's number, counted from 1 on the first. Days stop when the planting ends. */
export function dayOf({ startsOn, finishedAt, deletedAt }: Planting): number {
  const lastDay = dateText(finishedAt ?? deletedAt ?? undefined)
  return Math.max(1, readDateTime(lastDay).diff(readDateTime(startsOn), 'day') + 1)
}

/** The stage that holds a day, and which of its own days that is; afterwards it stays at the very last day. */
export function stageOn<Stage extends { days: number }>(stages: Stage[], day: number) {
  let left = day
  for (const [place, stage] of stages.entries()) {
    if (left <= stage.days) return { stage, place, day: left }
    left -= stage.days
  }
  const last = stages.at(-1)
  return last && { stage: last, place: stages.length - 1, day: last.days }
}
