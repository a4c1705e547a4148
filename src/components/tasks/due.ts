import type { FarmTask } from '@/features/fieldwork/operations'
import { readDateTime } from '@/shell/dates'

const dayOf = (time: string) => readDateTime(time).format('M月D日')

export const isOverdue = ({ task_status, is_overdue }: FarmTask) => Number(task_status) === 0 && Boolean(is_overdue)

/** The days on which a task is to be done; nothing once it is. */
export function dueText(task: FarmTask): string {
  if (Number(task.task_status) === 1) return ''
  const days = new Set([task.time, task.finish_time || task.time].map(dayOf))
  return [...days].join('至') + (isOverdue(task) ? '，已逾期' : '')
}
