import type { FarmTask } from '@/features/fieldwork/operations'
import { dateText, readDateTime } from '@/shell/dates'

const dayOf = (time: string) => readDateTime(time).format('M月D日')

/** Its last day has passed, and nobody has signed it off. */
export const isOverdue = ({ task_status, finish_time }: FarmTask) =>
  Number(task_status) === 0 && Boolean(finish_time) && finish_time!.slice(0, 10) < dateText()

/** The days on which a task is to be done; nothing once it is. */
export function dueText(task: FarmTask): string {
  if (Number(task.task_status) === 1) return ''
  const days = new Set([task.time, task.finish_time || task.time].map(dayOf))
  return [...days].join('至') + (isOverdue(task) ? '，已逾期' : '')
}
