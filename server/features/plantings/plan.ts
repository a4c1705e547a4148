import { readDateTime } from '../../../src/shell/dates'
import { isInMonths } from '../standards/months'
import type { farmOperations, stages } from '../standards/tables'

export type PlannedStage = Pick<typeof stages.$inferSelect, 'id' | 'name' | 'days'> & {
  /** How many days of it were over when the planting began; its work of those days is not caught up with. */
  passed?: number
}
type Operation = typeof farmOperations.$inferSelect

/** Far more than a planting needs: a standard that asks for more was mistyped. */
const mostTasks = 1000

/** Puts the work of a standard on days: what is to be done in each stage, the soonest first. */
export function planTasks(life: PlannedStage[], operations: Operation[], startsOn: string) {
  let firstDay = readDateTime(startsOn)
  let daysBefore = 0
  const waiting = life.flatMap(({ id, days, passed = 0 }, place) => {
    const stage = { place, begins: firstDay.subtract(passed, 'day'), daysBefore: daysBefore - passed }
    firstDay = firstDay.add(days, 'day')
    daysBefore += days
    return operations
      .filter(({ stageId }) => stageId === id)
      .map((operation) => ({ ...stage, operation, day: nextDay(operation, passed + 1) }))
      .filter(({ operation, day }) => day <= lastDayOf(operation))
  })

  const tasks: (ReturnType<typeof taskOn> & { place: number })[] = []
  while (waiting.length && tasks.length < mostTasks) {
    const next = waiting.reduce((one, other) => (other.daysBefore + other.day < one.daysBefore + one.day ? other : one))
    const { operation, begins, day, place } = next
    if (isInMonths(operation.months, begins.add(day - 1, 'day').month() + 1)) {
      tasks.push({ ...taskOn(day, operation, begins), place })
    }
    next.day += operation.cycle
    if (!operation.cycle || next.day > operation.endDay) waiting.splice(waiting.indexOf(next), 1)
  }
  return tasks
}

const lastDayOf = ({ startDay, endDay }: Operation) => Math.max(startDay, endDay)

/** The first day from a certain one on that some work may begin. */
function nextDay({ startDay, cycle }: Operation, from: number): number {
  if (startDay >= from) return startDay
  return cycle ? startDay + Math.ceil((from - startDay) / cycle) * cycle : from
}

/** Work begins at eight, and takes its hours or lasts into the evening of its last day. */
function taskOn(first: number, operation: Operation, stageStart: ReturnType<typeof readDateTime>) {
  const { name, requirement, icon, endDay, cycle, hours, machine } = operation
  const last = cycle ? first : Math.max(first, endDay)
  const at = (day: number) => stageStart.add(day - 1, 'day').hour(8)
  return {
    operation: name,
    requirement,
    picture: icon,
    hours,
    cycle,
    machine,
    startsAt: at(first).toDate(),
    endsAt: at(last).add(Math.min(hours, 10), 'hour').toDate(),
  }
}
