import { healthy, undernourished } from '../../../src/features/recognition/operations'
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

/** What the library calls that which photos show. Of crops that are missing here, there were none to learn from. */
const photographed: Partial<Record<PlantCrop, Record<string, string>>> = {
  番茄: {
    bacterial_spot: '疮痂病',
    early_blight: '早疫病',
    late_blight: '晚疫病',
    leaf_mold: '叶霉病',
    mosaic_virus: '花叶病毒病',
    septoria_leaf_spot: '斑枯病',
    spider_mites: '叶螨',
    target_spot: '靶斑病',
    yellow_leaf_curl_virus: '黄化曲叶病毒病',
  },
  辣椒: {
    bacterial_spot: '疮痂病',
    cercospora_leaf_spot: '褐斑病',
    leaf_curl: '曲叶病毒病',
    nutrient_deficiency: undernourished,
    powdery_mildew: '白粉病',
  },
  草莓: {
    angular_leaf_spot: '细菌性角斑病',
    gray_mold: '灰霉病',
    leaf_scorch: '叶枯病',
    leaf_spot: '蛇眼病',
    powdery_mildew: '白粉病',
  },
  葡萄: { black_rot: '黑腐病', esca: '埃斯卡病', leaf_blight: '褐斑病' },
  樱桃: { powdery_mildew: '白粉病' },
  苹果: { black_rot: '黑腐病', rust: '锈病', scab: '黑星病' },
}

export const photographedNames = new Set(Object.values(photographed).flatMap((names) => Object.values(names)))

export const wasPhotographed = (crop: PlantCrop) => crop in photographed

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
