import { and, isNull, lt } from 'drizzle-orm'
import type { FarmTask } from '../../../src/features/fieldwork/operations'
import { dateText, dateTimeText, shanghai } from '../../../src/shell/dates'
import { farmTasks } from '../fieldwork/tables'

type Task = typeof farmTasks.$inferSelect

/** Whether it is done, begins after today, or waits to be done. Nothing stores that: a day changes it. */
function stateOf({ signedOffAt, startsAt }: Task): 0 | 1 | 2 {
  if (signedOffAt) return 1
  return dateText(startsAt) > dateText() ? 2 : 0
}

/** Work is overdue once its last day has passed; as a condition, and of a row that is loaded. */
export const whereOverdue = () => and(isNull(farmTasks.signedOffAt), lt(farmTasks.endsAt, startOfToday()))
const isOverdue = ({ signedOffAt, endsAt }: Task) => !signedOffAt && endsAt < startOfToday()
const startOfToday = () => shanghai().startOf('day').toDate()

/** `countsSince` is when the user entered the planting: what was to be done before is not overdue. */
export const taskRecord = (task: Task, countsSince?: Date | null): FarmTask => ({
  taskid: task.id,
  title: task.title,
  content: task.requirement,
  img: task.picture,
  time: dateTimeText(task.startsAt),
  finish_time: dateTimeText(task.endsAt),
  task_status: stateOf(task),
  is_overdue: isOverdue(task) && (!countsSince || task.endsAt >= countsSince),
  comple_pic: task.photos ?? '',
  comple_time: task.signedOffAt ? dateTimeText(task.signedOffAt) : '',
  hours: task.hours,
  cycle: task.cycle,
  machine: task.machine,
  oper_opion: task.operation ?? task.title,
})
