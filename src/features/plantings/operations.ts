import type { FarmTask } from '@/features/fieldwork/operations'

/** A growth stage of a planting, with the farm tasks that fall into it. */
export interface PlantingStage {
  title: string
  tasklist: FarmTask[]
}

/** What the server makes of a planting and its standard: the stages in order, and where the crop stands now. */
export interface PlantingSchedule {
  /** The current stage's place in `lifelist`, counted from 0. */
  plant_life_sort: number
  /** The planting's current day, and all its days. */
  plant_growth_day: number
  all_days: number
  lifelist: PlantingStage[]
}
