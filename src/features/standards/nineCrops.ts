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

/** What farmers call the crops of the catalogue besides the names that stand there. */
const otherNames: Record<string, string[]> = {
  番茄: ['西红柿', '洋柿子'],
  辣椒: ['青椒', '尖椒', '线椒', '牛角椒'],
  甜椒: ['青椒', '彩椒', '菜椒', '柿子椒', '灯笼椒'],
  黄瓜: ['青瓜', '胡瓜'],
  西葫芦: ['角瓜', '茭瓜'],
  苦瓜: ['凉瓜'],
  大白菜: ['黄芽白'],
  西兰花: ['青花菜', '绿菜花'],
  花椰菜: ['菜花', '花菜'],
  洋葱: ['圆葱', '葱头'],
  豌豆: ['荷兰豆'],
  猕猴桃: ['奇异果'],
  梨: ['梨树'],
  樱桃: ['车厘子'],
  枣: ['红枣'],
  甜瓜: ['香瓜', '蜜瓜'],
  柑橘: ['橘子', '桔子'],
  菠萝: ['凤梨'],
  玉米: ['苞米', '苞谷', '棒子'],
  谷子: ['小米'],
  大豆: ['黄豆'],
  马铃薯: ['土豆', '洋芋'],
  红薯: ['地瓜', '番薯', '甘薯'],
}

/** The name under which the catalogue has a crop. Every name that reaches the servers goes through here. */
export function cropNamed(text: string): string {
  const name = text.trim()
  return Object.keys(otherNames).find((crop) => otherNames[crop]!.includes(name)) ?? name
}

/** Whether a search for this text finds a crop. Other names count from their beginning: 瓜 doesn't mean 地瓜. */
export const isCropFound = (crop: string, text: string) =>
  crop.includes(text.trim()) || Boolean(otherNames[crop]?.some((name) => name.startsWith(text.trim())))
