import { useRecord } from '@/components/record/record'
import { fetchBare } from '@/shell/ask'
import { loadPlantingSchedule } from '../operations'

/** A planting's stages and tasks, as they are whenever the page shows: other pages sign tasks off. */
export const usePlantingSchedule = (plant_id: string) =>
  useRecord(async () => (await fetchBare(loadPlantingSchedule, { plant_id })).segmentedlist ?? undefined, {
    refreshOnShow: true,
  })

/** Stands there when a planting has no schedule. */
export const noSchedule = '请联系管理员 创建失败'
