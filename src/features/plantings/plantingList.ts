import { useRecord } from '@/components/record/record'
import { usePage } from '@/runtime/pages/events'
import { fetchBare } from '@/shell/ask'
import { listPlantings, type CropArea, type Planting, type PlantingList } from './operations'

/** What the user grows and grew: at once as the phone last saw it, and then as it is. */
export const usePlantingList = () =>
  useRecord<PlantingList>(
    async () => {
      const list = await fetchBare(listPlantings)
      return { ...list, plantNumlist: largestFirst(list.plantNumlist ?? []) }
    },
    { cache: `plantlist_${usePage().user}`, refreshOnShow: [2, 'plantlist', 'getPage'] },
  )

/** Of two that are equal, the later one comes first. */
const largestFirst = (crops: CropArea[]) => crops.toReversed().sort((one, other) => other.plant_area - one.plant_area)

export const isFinished = ({ state }: Planting) => Number(state) === 3

export const allPlantings = ({ landPlantList }: PlantingList) =>
  (landPlantList ?? []).flatMap(({ massif_name, plantList }) => plantList.map((one) => ({ ...one, massif_name })))
