import { readDateTime } from '../../../src/shell/dates'
import type { farmOperations, stages } from '../standards/tables'

type Stage = typeof stages.$inferSelect
type Operation = typeof farmOperations.$inferSelect

/** Nobody does more for one planting; a standard that asks for it was mistyped. */
const mostTasks = 1000

/** Puts the work of a standard on days: what is to be done in each stage, the soonest first. */
export function planTasks(life: Stage[], operations: Operation[], startsOn: string) {
  let firstDay = readDateTime(startsOn)
  const tasks = life.flatMap(({ id, days }, place) => {
    const begins = firstDay
    firstDay = firstDay.add(days, 'day')
    const work = operations.filter(({ stageId }) => stageId === id)
    return work.flatMap((operation) => tasksFor(operation, begins)).map((task) => ({ ...task, place }))
  })
  return tasks.sort((one, other) => Number(one.startsAt) - Number(other.startsAt)).slice(0, mostTasks)
}

/** Work begins at eight, and takes its hours or lasts into the evening of its last day. */
function tasksFor(operation: Operation, stageStart: ReturnType<typeof readDateTime>) {
  const { name, requirement, icon, startDay, endDay, cycle, hours, machine } = operation
  const at = (day: number) => stageStart.add(day - 1, 'day').hour(8)
  const task = (first: number, last: number) => ({
    operation: name,
    requirement,
    picture: icon,
    ...{ hours, cycle, machine },
    startsAt: at(first).toDate(),
    endsAt: at(last).add(Math.min(hours, 10), 'hour').toDate(),
  })
  if (!cycle) return [task(startDay, Math.max(startDay, endDay))]
  const times = Math.min(Math.floor((endDay - startDay) / cycle) + 1, mostTasks)
  return Array.from({ length: Math.max(1, times) }, (_, time) => startDay + time * cycle).map((day) => task(day, day))
}
