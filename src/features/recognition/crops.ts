import { nineCrops, type NineCrop } from '@/features/standards/nineCrops'
import { toast } from '@/runtime/feedback/toast'
import { useLater } from '@/runtime/pages/later'
import { openPage, replacePage } from '@/runtime/pages/stack'
import { storage } from '@/runtime/phone/storage'

const cropsNamed = (...names: NineCrop['name'][]) => names.map((name) => nineCrops.find((crop) => crop.name === name)!)

export const cropGroups = [
  { title: '水果', crops: cropsNamed('草莓', '葡萄', '梨', '樱桃', '苹果', '西瓜') },
  { title: '蔬菜', crops: cropsNamed('黄瓜', '辣椒', '番茄') },
]

const key = 'productName'

/** The crop whose leaves the farmer photographs; it stays chosen until they choose another. */
export const chosenCrop = () => nineCrops.find(({ name }) => name === storage.get(key))
export const chooseCrop = ({ name }: NineCrop) => storage.set(key, name)

/** The same for a page that can do nothing without one: the crops take its place until the farmer has chosen. */
export function useChosenCrop(): NineCrop | undefined {
  const crop = chosenCrop()
  const later = useLater()
  if (crop) return crop
  toast('没有选择作物')
  later(0, () => replacePage('/pages/photoIndex/indexFront/indexFront'))
}

/** Where a crop's diseases are found by what is to be seen on the plant. */
export const openSymptoms = ({ id, name }: NineCrop) => openPage('/pages/services/search/symptom/symptom', { id, name })
