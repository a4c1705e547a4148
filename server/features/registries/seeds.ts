/*
 * Makes one registration for each variety in the library of crops. `growing` says for each crop
 * who approves it, where it grows and what it yields, and `approvals` turns the first of these
 * into an authority and the start of a code. Everything else is worked out from the variety's
 * place in the whole list, so the entries stay the same from one start to the next, but adding a
 * variety shifts those behind it.
 */
import type { SeedRegistration } from '../../../src/features/registries/operations'
import type { Crop } from '../../pictures/crops'
import { library } from '../knowledge/library'
import { yearOf } from './dates'
import type { Entry } from './find'
import { makerOf } from './firms'

/** Crops that the national list knows by another name or counts among others. */
const listedCrops: Partial<Record<Crop, string>> = {
  甜椒: '辣椒',
  红薯: '甘薯',
  茶叶: '茶树',
  柠檬: '柑橘',
  油菜籽: '油菜',
}

/** Who approves a variety depends on the crop, and so does what the number looks like, which ends with one from 9001 on. */
const approvals = {
  field: {
    by: '山东省农作物品种审定委员会',
    // Takes the one sign that stands for the crop: 小麦 in 2024 gives 鲁审麦2024. A crop marked `field`
    // must contain one of these four signs, or else the match is null and loading fails.
    code: (crop: Crop, year: number) => `鲁审${/[麦玉稻豆]/.exec(crop)![0]}${year}`,
  },
  listed: { by: '农业农村部', code: (crop: Crop, year: number) => `GPD${listedCrops[crop] ?? crop}(${year})37` },
  tree: { by: '山东省林木品种审定委员会', code: (_: Crop, year: number) => `鲁S-SV-${year}-` },
  other: { by: '山东省农作物品种鉴定委员会', code: (_: Crop, year: number) => `鲁品鉴${year}` },
}

/** By whom each crop's varieties are approved, where they grow, and how much a 亩 gives. */
const growing: Record<Crop, [approval: keyof typeof approvals, where: string, harvest: number, unit?: string]> = {
  番茄: ['listed', '适宜山东省日光温室越冬茬、早春茬和大拱棚早春栽培', 9800],
  黄瓜: ['listed', '适宜山东省日光温室越冬茬、早春茬栽培', 11200],
  辣椒: ['listed', '适宜山东省日光温室、大拱棚早春茬和秋延迟茬栽培', 4600],
  甜椒: ['listed', '适宜山东省日光温室秋冬茬、越冬茬栽培', 5400],
  茄子: ['other', '适宜山东省日光温室越冬茬、早春茬栽培', 8600],
  西葫芦: ['other', '适宜山东省日光温室越冬茬栽培', 9100],
  丝瓜: ['other', '适宜山东省日光温室和露地搭架栽培', 6300],
  苦瓜: ['other', '适宜山东省日光温室早春茬和春露地栽培', 5200],
  冬瓜: ['other', '适宜山东省春露地和大拱棚栽培', 7400],
  南瓜: ['other', '适宜山东省春露地栽培', 2600],
  西瓜: ['listed', '适宜山东省大拱棚早春茬和露地地膜覆盖栽培', 3900],
  甜瓜: ['listed', '适宜山东省日光温室和大拱棚早春茬栽培', 3100],
  大白菜: ['listed', '适宜山东省秋季露地栽培', 7800],
  生菜: ['other', '适宜山东省春、秋露地和冬季保护地栽培', 2100],
  菠菜: ['other', '适宜山东省秋播越冬和早春栽培', 2300],
  芹菜: ['other', '适宜山东省秋延迟和越冬大拱棚栽培', 6800],
  韭菜: ['other', '适宜山东省露地和冬季小拱棚栽培', 4200],
  大葱: ['other', '适宜山东省夏栽秋冬收露地栽培', 4600],
  西兰花: ['other', '适宜山东省春、秋露地栽培', 1500],
  花椰菜: ['other', '适宜山东省秋季露地栽培', 2700],
  胡萝卜: ['other', '适宜山东省春播和夏秋播栽培', 4300],
  白萝卜: ['other', '适宜山东省春播地膜覆盖和秋播栽培', 5600],
  生姜: ['other', '适宜山东省莱芜、安丘、莒县等生姜产区栽培', 4200],
  大蒜: ['other', '适宜山东省兰陵、金乡等大蒜产区秋播', 1300],
  洋葱: ['other', '适宜山东省秋播越冬栽培', 5800],
  马铃薯: ['listed', '适宜山东省春季地膜覆盖和大拱棚栽培', 2900],
  红薯: ['listed', '适宜山东省春薯、夏薯区栽培', 2500],
  豌豆: ['listed', '适宜山东省春播栽培', 180],
  大豆: ['field', '适宜山东省夏播栽培', 215],
  绿豆: ['other', '适宜山东省夏播栽培', 125],
  红豆: ['other', '适宜山东省夏播栽培', 130],
  花生: ['listed', '适宜山东省春播和麦套花生产区栽培', 345],
  苜蓿: ['other', '适宜山东省黄河三角洲轻度盐碱地栽培', 960],
  小麦: ['field', '适宜山东省高肥水地块秋播', 610],
  玉米: ['field', '适宜山东省夏播栽培', 655],
  水稻: ['field', '适宜山东省鱼台、临沂稻区麦茬栽培', 630],
  谷子: ['listed', '适宜山东省夏播栽培', 355],
  高粱: ['listed', '适宜山东省春播、夏播栽培', 430],
  油菜籽: ['listed', '适宜山东省鲁南地区秋播越冬栽培', 190],
  向日葵: ['listed', '适宜山东省春播栽培，较耐盐碱', 235],
  香菇: ['other', '适宜山东省秋冬季设施出菇', 8200],
  平菇: ['other', '适宜山东省秋冬季和早春设施出菇', 9400],
  草莓: ['other', '适宜山东省日光温室促成栽培', 2400],
  葡萄: ['listed', '适宜山东省露地避雨和设施栽培', 1700],
  梨: ['listed', '适宜山东省胶东、鲁西梨产区栽培', 2800],
  苹果: ['listed', '适宜山东省胶东、鲁中山区苹果产区栽培', 3600],
  桃: ['listed', '适宜山东省桃产区露地和设施栽培', 2300],
  樱桃: ['tree', '适宜山东省胶东、鲁中南山区和设施栽培', 1100],
  杏: ['tree', '适宜山东省鲁中南山区和设施栽培', 1600],
  李子: ['tree', '适宜山东省鲁中南山区栽培', 1900],
  枣: ['tree', '适宜山东省滨州、德州枣产区栽培', 1200],
  柿子: ['tree', '适宜山东省青州、临朐、菏泽柿产区栽培', 2100],
  板栗: ['tree', '适宜山东省泰安、临沂、日照山区栽培', 290],
  蓝莓: ['tree', '适宜山东省胶东、日照酸性土壤和设施基质栽培', 980],
  猕猴桃: ['tree', '适宜山东省淄博、泰安背风山地栽培', 1800],
  柑橘: ['listed', '在山东省只宜温室栽培，冬季棚温不低于3℃', 2600],
  柠檬: ['listed', '在山东省只宜温室栽培，冬季棚温不低于5℃', 1900],
  火龙果: ['other', '在山东省只宜温室栽培，冬季棚温不低于8℃', 2200],
  香蕉: ['listed', '在山东省只宜高温室栽培，冬季棚温不低于12℃', 2700],
  菠萝: ['other', '在山东省只宜温室栽培，冬季棚温不低于10℃', 2000],
  芒果: ['other', '在山东省只宜高温室栽培，冬季棚温不低于8℃', 1100],
  椰子: ['other', '在山东省只宜观光温室栽培，冬季棚温不低于15℃', 40, '个'],
  玫瑰: ['tree', '适宜山东省平阴及周边丘陵地区栽培', 480],
  菊花: ['other', '适宜山东省日光温室切花栽培', 26000, '支'],
  郁金香: ['other', '适宜山东省冬季温室促成和早春露地栽培', 14000, '支'],
  荷花: ['other', '适宜山东省微山湖区和池塘栽培', 110],
  茶叶: ['listed', '适宜山东省日照、青岛茶区栽培，幼苗需越冬防护', 65],
}

/**
 * Flattened before numbering, so that serials run on across crops and no two varieties share an
 * id. Crops without varieties drop out.
 */
const varieties = (Object.keys(library) as Crop[]).flatMap((crop) =>
  (library[crop].varieties ?? []).map(({ name }) => ({ crop, name })),
)

/** Every variety that the library of crops tells of. */
export const seeds = varieties.map(({ crop, name }, serial): Entry<SeedRegistration> => {
  // The unit is given only where a harvest is counted in pieces, as for 椰子 or cut flowers.
  const [approval, where, harvest, unit = '公斤'] = growing[crop]
  const { by, code } = approvals[approval]
  const year = yearOf(serial)
  // Moves the crop's usual harvest by some percent: 9800 with 1 gives 9898, and with -1 it gives
  // 9702.
  const amount = (percent: number) => `平均亩产${Math.round((harvest * (100 + percent)) / 100)}${unit}`
  // Runs from 3.0 to 8.9. Since 7 and 60 share no factor, 60 varieties in a row get different
  // values: serial 1 gives 3.7 and serial 10 gives 4.0.
  const more = (3 + ((serial * 7) % 60) / 10).toFixed(1)
  // A 甜椒 approved in 2024 with serial 0 gets GPD辣椒(2024)379001: only the code uses the listed
  // name, while the type stays 甜椒. The trials lie before the approval, here regional ones in
  // 2021～2022 and production in 2023. Regional yields are 0 to 4 percent above the usual harvest,
  // production yields 0 to 3 percent below.
  const registration: SeedRegistration = {
    id: String(1001 + serial),
    name,
    type: crop,
    code: code(crop, year) + String(9001 + serial),
    fac_name: makerOf(approval === 'tree' ? 'trees' : 'seeds', serial).name,
    sd_name: by,
    sd_year: String(year),
    transgene: '否',
    matters: where,
    yield: `${year - 3}～${year - 2}年区域试验${amount(serial % 5)}，比对照增产${more}%；${year - 1}年生产试验${amount(-(serial % 4))}`,
  }
  // Name and crop are joined without a gap, so that typing both together, as in 普罗旺斯番茄, matches as
  // a whole.
  return { registration, texts: [name + crop, registration.code, registration.fac_name], crops: [crop] }
})
