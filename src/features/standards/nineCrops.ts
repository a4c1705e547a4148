/** The crops that every part of the product serves, and under what each part knows them. */
export const nineCrops = [
  { name: '番茄', id: 29, fieldPlantId: 29, plantType: 3, deviceName: '西红柿', code: 'xihongshi', diseases: 12 },
  { name: '黄瓜', id: 33, fieldPlantId: 33, plantType: 4, deviceName: '黄瓜', code: 'huanggua', diseases: 19 },
  { name: '辣椒', id: 30, fieldPlantId: 30, plantType: 2, deviceName: '辣椒', code: 'lajiao', diseases: 16 },
  { name: '草莓', id: 64, fieldPlantId: 64, plantType: 1, deviceName: '草莓', code: 'caomei', diseases: 13 },
  { name: '葡萄', id: 2, fieldPlantId: 2, plantType: 5, deviceName: '葡萄', code: 'putao', diseases: 20 },
  { name: '梨', id: 3, fieldPlantId: 3, plantType: 6, deviceName: '梨', code: 'lishu', diseases: 16 },
  { name: '樱桃', id: 7, fieldPlantId: 7, plantType: 7, deviceName: '樱桃', code: 'yingtao', diseases: 6 },
  // In the catalogue, 1 would mean that no crop is chosen.
  { name: '苹果', id: 101, fieldPlantId: 1, plantType: 8, deviceName: '苹果', code: 'pingguo', diseases: 19 },
  { name: '西瓜', id: 35, fieldPlantId: 35, plantType: 9, deviceName: '西瓜', code: 'xigua', diseases: 14 },
] as const satisfies {
  name: string
  /** In the catalogue. */
  id: number
  /** To field stations. */
  fieldPlantId: number
  /** To cameras, and its place among the tiles from which a device gets its crop. */
  plantType: number
  /** What is written on that tile, and sent to the device's server. */
  deviceName: string
  /** To the recognition of diseases. */
  code: string
  /** How many diseases recognition tells apart. */
  diseases: number
}[]

export type NineCrop = (typeof nineCrops)[number]

/** The name of the picture that stands for a crop where the user chooses one of the nine. */
export const tilePicture = ({ code }: NineCrop) => `crops/${code}.png`
