import type { PlantingStage } from '@/features/plantings/operations'

/** What was done for a planting, stage by stage: what growers and buyers see of its work. */
export const doneWork = (stages: PlantingStage[]) =>
  stages.map(({ title, tasklist }) => ({
    title,
    entries: tasklist.filter(({ task_status }) => Number(task_status) === 1),
  }))
