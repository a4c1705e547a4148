import type { NineCrop } from '@/features/standards/nineCrops'
import { undernourished } from './operations'

type CropName = NineCrop['name']

/**
 * What the recogniser has learnt from photos: its classes, and what the library calls them. Other diseases it takes for
 * one of these, or for a healthy plant. Of the crops that are missing here there were no photos.
 */
export const photographed: Partial<Record<CropName, Record<string, string>>> = {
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

/** What photos of a crop can tell apart, besides healthy plants. */
export const toldByPhoto = (crop: CropName): string[] => Object.values(photographed[crop] ?? {})

export const wasPhotographed = (crop: CropName) => crop in photographed
