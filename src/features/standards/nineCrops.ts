/** The crops that every part of the product serves, and the number or code under which each part knows them. */
export const nineCrops = [
  { name: '番茄', id: 29, fieldPlantId: 29, plantType: 3, code: 'xihongshi', diseases: 12 },
  { name: '黄瓜', id: 33, fieldPlantId: 33, plantType: 4, code: 'huanggua', diseases: 19 },
  { name: '辣椒', id: 30, fieldPlantId: 30, plantType: 2, code: 'lajiao', diseases: 16 },
  { name: '草莓', id: 64, fieldPlantId: 64, plantType: 1, code: 'caomei', diseases: 13 },
  { name: '葡萄', id: 2, fieldPlantId: 2, plantType: 5, code: 'putao', diseases: 20 },
  { name: '梨', id: 3, fieldPlantId: 3, plantType: 6, code: 'lishu', diseases: 16 },
  { name: '樱桃', id: 7, fieldPlantId: 7, plantType: 7, code: 'yingtao', diseases: 6 },
  // In the catalogue, 1 would mean that no crop is chosen.
  { name: '苹果', id: 101, fieldPlantId: 1, plantType: 8, code: 'pingguo', diseases: 19 },
  { name: '西瓜', id: 35, fieldPlantId: 35, plantType: 9, code: 'xigua', diseases: 14 },
] as const satisfies NinthCrop[]

interface NinthCrop {
  name: string
  /** In the catalogue. */
  id: number
  /** To field stations. */
  fieldPlantId: number
  /** To cameras. */
  plantType: number
  /** To the recognition of diseases. */
  code: string
  /** How many diseases recognition tells apart. */
  diseases: number
}

const otherNames: Record<string, string> = { 西红柿: '番茄', 梨树: '梨' }

/** The name under which the catalogue has a crop. Every name that reaches the servers goes through here. */
export const cropNamed = (text: string): string => otherNames[text.trim()] ?? text.trim()
