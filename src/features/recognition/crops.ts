import { nineCrops } from '@/features/standards/nineCrops'
import { toast } from '@/runtime/feedback/toast'
import { useLater } from '@/runtime/pages/later'
import { replacePage } from '@/runtime/pages/stack'
import { storage } from '@/runtime/phone/storage'
import { $imgAddress } from '@/shell/settings'

type CropName = (typeof nineCrops)[number]['name']

const pictures: Record<CropName, string> = {
  草莓: 'icon_cm',
  葡萄: 'icon_pt1',
  梨: 'icon_l',
  樱桃: 'icon_yt',
  苹果: 'icon_pg',
  西瓜: 'icon_xg',
  黄瓜: 'cucumber',
  辣椒: 'Pepper',
  番茄: 'Tomatoes',
}

export interface CropCard {
  name: CropName
  picture: string
  diseases: number
}

const card = (name: CropName): CropCard => ({
  name,
  picture: `${$imgAddress}/bhphoto/${pictures[name]}.png`,
  diseases: nineCrops.find((crop) => crop.name === name)!.diseases,
})

export const cropGroups: { title: string; crops: CropCard[] }[] = [
  { title: '水果', crops: (['草莓', '葡萄', '梨', '樱桃', '苹果', '西瓜'] as const).map(card) },
  { title: '蔬菜', crops: (['黄瓜', '辣椒', '番茄'] as const).map(card) },
]

const key = 'productName'

/** The crop whose leaves the farmer photographs; it stays chosen until they choose another. */
export const chosenCrop = (): string => storage.get(key)
export const chooseCrop = (name: CropName) => storage.set(key, name)

/** The same for a page that can do nothing without one: the crops take its place until the farmer has chosen. */
export function useChosenCrop(): string {
  const crop = chosenCrop()
  const later = useLater()
  if (pictureOf(crop)) return crop
  toast('没有选择作物')
  later(0, () => replacePage('/pages/photoIndex/indexFront/indexFront'))
  return ''
}

export const pictureOf = (name: string) =>
  cropGroups.flatMap(({ crops }) => crops).find((crop) => crop.name === name)?.picture
