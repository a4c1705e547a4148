import { cropNamed, nineCrops } from '@/features/standards/nineCrops'

/** One of the nine crops, as the tiles show it from which devices get theirs. */
export interface TileCrop {
  name: string
  /** To cameras, and to field stations. */
  plantType: number
  fieldPlantId: number
  /** The beginning of its icon's path: "1.png" follows, or "2.png" once it is chosen. */
  icon: string
}

export const tileCrops: TileCrop[] = nineCrops
  .map(({ name, plantType, fieldPlantId, code }) => ({
    plantType,
    fieldPlantId,
    name: name === '番茄' ? '西红柿' : name,
    icon: `/photoIndex/${code === 'lishu' ? 'li' : code}-0`,
  }))
  .sort((a, b) => a.plantType - b.plantType)

/** The tile of a crop under whatever name the servers have it. */
export const tileCropNamed = (name: string) => tileCrops.find((crop) => cropNamed(crop.name) === cropNamed(name))
