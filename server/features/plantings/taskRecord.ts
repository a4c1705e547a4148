import type { FarmTask } from '../../../src/features/fieldwork/operations'
import { dateText, dateTimeText } from '../../../src/shell/dates'
import type { farmTasks } from './tables'

type Task = typeof farmTasks.$inferSelect

/** Whether it is done, begins after today, or waits to be done. Nothing stores that: a day changes it. */
function stateOf({ signedOffAt, startsAt }: Task): 0 | 1 | 2 {
  if (signedOffAt) return 1
  return dateText(startsAt) > dateText() ? 2 : 0
}

export const taskRecord = (task: Task): FarmTask => ({
  taskid: task.id,
  title: task.title,
  content: task.requirement,
  img: task.picture,
  time: dateTimeText(task.startsAt),
  finish_time: dateTimeText(task.endsAt),
  task_status: stateOf(task),
  comple_pic: task.photos ?? '',
  comple_time: task.signedOffAt ? dateTimeText(task.signedOffAt) : '',
  hours: task.hours,
  cycle: task.cycle,
  machine: task.machine,
  oper_opion: task.operation ?? task.title,
})
