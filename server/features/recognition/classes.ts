import { healthy } from '../../../src/features/recognition/operations'
import { photographed } from '../../../src/features/recognition/photographed'
import type { PlantCrop } from '../../pictures/plants'

/** Under which names the network knows the crops, and what their photos were sorted by. */
export const cropFolders: Record<PlantCrop, string> = {
  番茄: 'tomato',
  黄瓜: 'cucumber',
  辣椒: 'pepper',
  草莓: 'strawberry',
  葡萄: 'grape',
  梨: 'pear',
  樱桃: 'cherry',
  苹果: 'apple',
  西瓜: 'watermelon',
}

export const photographedNames = new Set(Object.values(photographed).flatMap((names) => Object.values(names)))

/** What one of the network's classes stands for. */
export interface Sight {
  /** None where no plant is to be seen. */
  crop?: PlantCrop
  /** In the library's words, or `healthy`. */
  name: string
  /** It's one of the library's pictures. */
  isDrawn: boolean
}

/** Photos are classed as `tomato/early_blight`, drawings as `tomato/drawn/早疫病`. */
export function readClass(text: string): Sight {
  const [folder, ...path] = text.split('/')
  const crop = (Object.keys(cropFolders) as PlantCrop[]).find((crop) => cropFolders[crop] === folder)
  const name = path.at(-1) ?? ''
  return {
    crop,
    name: name === 'healthy' ? healthy : ((crop && photographed[crop]?.[name]) ?? name),
    isDrawn: path.length > 1,
  }
}
