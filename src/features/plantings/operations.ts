import type { FarmTask } from '@/features/fieldwork/operations'
import type { ProductId } from '@/features/standards/operations'
import { personalBareOperation } from '@/shell/operation'

const plant = { server: 'app', path: '/plant/api' } as const

/** One batch of one crop on one plot. */
export interface Planting {
  plant_id: number | string
  plant_type_id: ProductId
  plant_name: string
  /** Such as 番茄-20270101-02. */
  batch_name: string
  /** The crop's picture. */
  thumb: string
  /** 1 for a planting by a standard of the catalogue, 2 for one by the user's own. */
  product_type: number
  /** 3 once it is finished; until then it grows. */
  state: number
  start_date: string
  /** How much of its plot is planted, in mu. */
  massif_area: number
  /** The stage in which it is now. */
  plant_growth_name: string
  /** How many tasks wait to be done. */
  finish_task_num: number
  /** How many days it takes, or took. */
  all_days: number
}

export interface PlotWithPlantings {
  massif_name: string
  plantList: Planting[]
}

/** How much of a crop grows. */
export interface CropArea {
  plant_name: string
  /** In mu. */
  plant_area: number
  /** The crop's picture. */
  head_url: string
}

export interface FarmOverview {
  /** In mu. */
  plantArea: number
  massifNum: number
  plantBatchNum: number
  /** Days that have passed of all that the plantings take, in percent. */
  plantProgress: number
}

/** All plantings of a user, also finished ones. */
export interface PlantingList {
  overview?: FarmOverview | null
  plantNumlist?: CropArea[] | null
  landPlantList?: PlotWithPlantings[] | null
}

export const listPlantings = personalBareOperation<object, PlantingList>({ ...plant, key: 60, user: 'uid' })

/** "error" when the servers refuse; anything else says that it is done. */
interface Ending {
  success?: unknown
}

/** Once the harvest is over. Nothing takes that back. */
export const finishPlanting = personalBareOperation<{ pid: Planting['plant_id'] }, Ending>({
  ...plant,
  key: 609,
  user: 'uid',
  changes: 'once',
})

export const deletePlanting = personalBareOperation<{ pid: Planting['plant_id'] }, Ending>({
  ...plant,
  key: 608,
  user: 'uid',
  changes: 'once',
})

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
  /** How much of the plot is planted, in mu. */
  plant_count: number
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
  /** Trees and vines: another planting follows by itself after each harvest. */
  goes_on?: boolean
  lifelist: PlantingStage[]
}

/** Without a schedule the planting doesn't exist, or no longer. */
export const loadPlantingSchedule = personalBareOperation<
  { plant_id: number | string },
  { segmentedlist: PlantingSchedule | null }
>({ ...plant, key: 601 })

/** What else the product has about a planting's crop. */
export interface PlantingCropCounters {
  /** The crop's id in the catalogue; missing for a product of the user's own making. */
  id: number | null
  /** This planting's tasks for today that wait to be done. */
  taskNumber: number
  /** Its latest average price in yuan; 0 without a quote. */
  price: number
  /** Province and city of its plot; '' where they aren't known. */
  town: string
  binghai: number
  chonghai: number
  /** Physiological stress. */
  stress: number
  zhongmiao: number
  yinanzazheng: number
  /** Deficiencies. */
  quesu: number
  /** Technical articles. */
  njCount: number
}

export const loadPlantingCropCounters = personalBareOperation<
  { name: string; product_id: ProductId; product_type: string; plant_info_id: number | string },
  PlantingCropCounters
>({ ...plant, key: 60107, user: 'uid' })
