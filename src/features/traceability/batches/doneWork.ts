import type { FarmTask } from '@/features/fieldwork/operations'
import type { PlantingStage } from '@/features/plantings/operations'
import { readDateTime } from '@/shell/dates'

/** What was done for a planting, stage by stage: what growers and buyers see of its work. */
export const doneWork = (stages: PlantingStage[]) =>
  stages.map(({ title, tasklist }) => ({
    title,
    entries: tasklist.filter(({ task_status }) => Number(task_status) === 1),
  }))

/** Names both days of work that was signed off after its last day, or last week's spray would read as today's. */
export function lateText({ time, finish_time, comple_time }: FarmTask): string {
  if (!comple_time || comple_time.slice(0, 10) <= (finish_time || time).slice(0, 10)) return ''
  const [planned, signedOff] = [finish_time || time, comple_time].map((text) => readDateTime(text).format('M月D日'))
  return `计划${planned}，${signedOff}签做`
}
