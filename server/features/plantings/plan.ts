import { readDateTime } from '../../../src/shell/dates'
import type { farmOperations, stages } from '../standards/tables'

type Stage = typeof stages.$inferSelect
type Operation = typeof farmOperations.$inferSelect

/** Nobody does more for one planting; a standard that asks for it was mistyped. */
const mostTasks = 1000

/** Puts the work of a standard on days: what is to be done in each stage, the soonest first. */
export function planTasks(life: Stage[], operations: Operation[], startsOn: string) {
  let firstDay = readDateTime(startsOn)
  let daysBefore = 0
  const waiting = life.flatMap(({ id, days }, place) => {
    const stage = { place, begins: firstDay, daysBefore }
    firstDay = firstDay.add(days, 'day')
    daysBefore += days
    const work = operations.filter(({ stageId }) => stageId === id)
    return work.map((operation) => ({ ...stage, operation, day: operation.startDay }))
  })

  const tasks: (ReturnType<typeof taskOn> & { place: number })[] = []
  while (waiting.length && tasks.length < mostTasks) {
    const next = waiting.reduce((one, other) => (other.daysBefore + other.day < one.daysBefore + one.day ? other : one))
    const { operation, begins, day, place } = next
    tasks.push({ ...taskOn(day, operation, begins), place })
    next.day += operation.cycle
    if (!operation.cycle || next.day > operation.endDay) waiting.splice(waiting.indexOf(next), 1)
  }
  return tasks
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
    ...{ hours, cycle, machine },
    startsAt: at(first).toDate(),
    endsAt: at(last).add(Math.min(hours, 10), 'hour').toDate(),
  }
}
