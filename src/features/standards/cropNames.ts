/** What farmers call the crops of the catalogue besides the names that stand there. */
const otherNames: Record<string, string[]> = {
  番茄: ['西红柿', '洋柿子', '蕃茄', '圣女果'],
  辣椒: ['青椒', '尖椒', '线椒', '牛角椒', '辣子', '海椒', '朝天椒', '小米椒', '小米辣', '螺丝椒'],
  甜椒: ['青椒', '彩椒', '菜椒', '柿子椒', '灯笼椒'],
  黄瓜: ['青瓜', '胡瓜'],
  西葫芦: ['角瓜', '茭瓜'],
  茄子: ['长茄', '圆茄'],
  苦瓜: ['凉瓜'],
  大白菜: ['白菜', '黄芽白'],
  白萝卜: ['萝卜', '水萝卜', '青萝卜'],
  生姜: ['大姜', '老姜'],
  大蒜: ['蒜头'],
  西兰花: ['青花菜', '绿菜花'],
  花椰菜: ['菜花', '花菜'],
  洋葱: ['圆葱', '葱头'],
  大葱: ['葱', '小葱', '章丘大葱'],
  韭菜: ['韭黄', '韭'],
  芹菜: ['西芹', '香芹'],
  豌豆: ['荷兰豆'],
  猕猴桃: ['奇异果', '弥猴桃'],
  草莓: ['草梅'],
  苹果: ['红富士', '富士', '嘎啦'],
  葡萄: ['巨峰', '提子'],
  梨: ['梨树'],
  樱桃: ['车厘子'],
  枣: ['红枣'],
  甜瓜: ['香瓜', '蜜瓜', '羊角蜜', '哈密瓜'],
  柑橘: ['柑桔', '橘子', '桔子', '橙子', '甜橙', '脐橙', '冰糖橙', '蜜橘', '蜜桔', '砂糖橘', '沙糖桔'],
  菠萝: ['凤梨'],
  小麦: ['麦子'],
  水稻: ['稻子'],
  玉米: ['苞米', '苞谷', '包谷', '棒子'],
  谷子: ['小米'],
  大豆: ['黄豆', '毛豆'],
  花生: ['落花生', '长果', '花生米'],
  马铃薯: ['土豆', '洋芋', '地蛋', '山药蛋'],
  红薯: ['地瓜', '番薯', '甘薯', '山芋', '白薯'],
  油菜籽: ['油菜', '菜籽'],
}

/** The name under which the catalogue has a crop. Every name that reaches the servers goes through here. */
export function cropNamed(text: string): string {
  const name = text.trim()
  return Object.keys(otherNames).find((crop) => otherNames[crop]!.includes(name)) ?? name
}

/** Whether a search for this text finds a crop. Other names count from their beginning: 瓜 doesn't mean 地瓜. */
export const isCropFound = (crop: string, text: string) =>
  crop.includes(text.trim()) || Boolean(otherNames[crop]?.some((name) => name.startsWith(text.trim())))

/** A crop's name in the catalogue and the others. */
export const namesOf = (crop: string) => [crop, ...(otherNames[crop] ?? [])]

/** The crops of which a text speaks, under whatever name, and what else it says. */
export function cropsNamedIn(text: string, catalogue: string[]) {
  const crops = new Set<string>()
  let rest = text
  // Longer names first: 樱桃 is no 桃.
  for (const name of catalogue.flatMap(namesOf).sort((one, other) => other.length - one.length)) {
    if (!rest.includes(name)) continue
    for (const crop of catalogue) if (namesOf(crop).includes(name)) crops.add(crop)
    rest = rest.replaceAll(name, ' ')
  }
  return { crops: [...crops], rest }
}
