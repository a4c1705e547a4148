import type { FarmTask } from '@/features/fieldwork/operations'
import { personalBareOperation } from '@/shell/operation'

const plant = { server: 'app', path: '/plant/api' } as const

/** A growth stage of a planting, with the farm tasks that fall into it. */
export interface PlantingStage {
  qv_growth_id: number
  title: string
  /** Its place in `lifelist`, counted from 0. */
  life_sort: number
  tasklist: FarmTask[]
}

/** What the server makes of a planting and its standard: the stages in order, and where the crop stands now. */
export interface PlantingSchedule {
  plant_name: string
  start_date: string
  massif_name: string
  massif_area: number
  /** The crop's picture. */
  thumb: string
  /** 1 for a planting by a standard of the catalogue, 2 for one by the user's own. */
  product_type: number
  /** The current stage, and its place in `lifelist`. */
  plant_growth_name: string
  plant_life_sort: number
  /** The current stage's day, and all its days. */
  plant_growth_day: number
  all_days: number
  all_task_num: number
  /** How many tasks are signed off. */
  finish_task_num: number
  lifelist: PlantingStage[]
}

/** Without a schedule the planting doesn't exist, or no longer. */
export const loadPlantingSchedule = personalBareOperation<
  { plant_id: number | string },
  { segmentedlist: PlantingSchedule | null }
>({ ...plant, key: 601 })
