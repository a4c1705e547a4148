/*
 * Turns a table of products, grouped by kind, into register entries that can be searched. The
 * groups are flattened into one list, and a product's place in it yields its id, its code with the
 * year, and its maker. Each entry holds the registration itself, the texts to search and the crops
 * as a list. The order of the table therefore matters: a product put in the middle changes the
 * numbers of all that follow.
 */
import { yearOf } from './dates'
import type { Entry } from './find'
import { makerOf } from './firms'

export interface Fertiliser {
  id: string
  /**
   * The product alone, such as 糖醇钙, where sname has 中量元素水溶肥料（糖醇钙）.
   */
  name: string
  /** Its kind, and the product, since lists show nothing else of its name. */
  sname: string
  code: string
  fac_name: string
  form: string
  /**
   * Names joined by 、, the mark at which they are split for the entry. Another separator would
   * leave several crops as one.
   */
  crops: string
  tech: string
}

/**
 * These groups are shared by several products, so a change to one reaches each product that uses
 * it.
 */
const greenhouse = '番茄、黄瓜、辣椒、茄子、草莓'
const fruit = '苹果、梨、桃、葡萄、樱桃'
const roots = '生姜、大蒜、马铃薯、红薯、胡萝卜'
const leaves = '大白菜、生菜、菠菜、西兰花'
const grain = '小麦、玉米、花生、大豆'
const melons = '西瓜、甜瓜、西葫芦'

/** By the kind of fertiliser: the product, its form, the crops that it suits, and what is in it. */
const products: Record<string, [name: string, form: string, crops: string, tech: string][]> = {
  大量元素水溶肥料: [
    ['平衡型20-20-20', '粉剂', greenhouse, 'N+P₂O₅+K₂O≥60.0%，Zn+B：0.2%～3.0%'],
    ['高钾型12-6-40', '粉剂', greenhouse, 'N+P₂O₅+K₂O≥58.0%，Zn+B：0.2%～3.0%'],
    ['高磷型10-50-10', '粉剂', melons, 'N+P₂O₅+K₂O≥70.0%，Zn+B：0.2%～3.0%'],
    ['高钾型15-5-35', '粉剂', fruit, 'N+P₂O₅+K₂O≥55.0%，Mn+Zn：0.2%～3.0%'],
    ['清液型150-50-300', '水剂', melons, 'N+P₂O₅+K₂O≥500克/升，Zn+B：5～30克/升'],
  ],
  中量元素水溶肥料: [
    ['糖醇钙', '水剂', '番茄、辣椒、苹果、樱桃', 'Ca≥160克/升'],
    ['钙镁水溶肥', '粉剂', greenhouse, 'Ca+Mg≥12.0%'],
  ],
  微量元素水溶肥料: [
    ['螯合铁', '粉剂', '草莓、桃、葡萄、蓝莓', 'Fe≥11.0%（EDDHA及EDTA螯合）'],
    ['流体硼', '水剂', '油菜、苹果、樱桃、花生', 'B≥150克/升'],
    ['锌硼锰铁混合型', '粉剂', grain, 'Zn+B+Mn+Fe≥10.0%'],
  ],
  含腐植酸水溶肥料: [
    ['矿源黄腐酸钾', '粉剂', greenhouse, '腐植酸≥3.0%，N+P₂O₅+K₂O≥20.0%'],
    ['腐植酸冲施肥', '水剂', roots, '腐植酸≥30克/升，N+P₂O₅+K₂O≥200克/升'],
  ],
  含氨基酸水溶肥料: [
    ['氨基酸叶面肥', '水剂', leaves, '氨基酸≥100克/升，Zn+B≥20克/升'],
    ['氨基酸钙', '水剂', fruit, '氨基酸≥100克/升，Ca≥30克/升'],
  ],
  有机水溶肥料: [
    ['海藻酸水溶肥', '水剂', '黄瓜、草莓、葡萄、茶叶', '海藻酸≥20克/升，有机质≥100克/升'],
    ['鱼蛋白水溶肥', '水剂', greenhouse, '有机质≥200克/升，N+P₂O₅+K₂O≥80克/升'],
  ],
  微生物菌剂: [
    ['枯草芽孢杆菌菌剂', '粉剂', greenhouse, '有效活菌数≥10.0亿/克'],
    ['哈茨木霉菌剂', '粉剂', '草莓、番茄、生姜', '有效活菌数≥2.0亿/克'],
    ['大豆根瘤菌剂', '水剂', '大豆、绿豆、红豆', '有效活菌数≥5.0亿/毫升'],
  ],
  生物有机肥: [
    ['羊粪生物有机肥', '颗粒', fruit, '有效活菌数≥0.20亿/克，有机质≥40.0%'],
    ['豆粕生物有机肥', '粉剂', greenhouse, '有效活菌数≥0.20亿/克，有机质≥60.0%'],
  ],
  复合微生物肥料: [
    ['复合微生物肥8-5-12', '颗粒', roots, '有效活菌数≥0.20亿/克，N+P₂O₅+K₂O=25.0%，有机质≥20.0%'],
    ['复合微生物肥5-3-7', '颗粒', '小麦、玉米、枣、板栗', '有效活菌数≥0.20亿/克，N+P₂O₅+K₂O=15.0%，有机质≥20.0%'],
  ],
  '有机-无机复混肥料': [
    ['有机无机复混肥15-5-10', '颗粒', leaves, 'N+P₂O₅+K₂O≥30.0%，有机质≥15.0%'],
    ['有机无机复混肥12-6-12', '颗粒', '苹果、梨、茶叶、板栗', 'N+P₂O₅+K₂O≥30.0%，有机质≥15.0%'],
  ],
  复合肥料: [
    ['硫酸钾型复合肥15-15-15', '颗粒', '番茄、马铃薯、大蒜、葡萄', 'N+P₂O₅+K₂O≥45.0%，未标“含氯”'],
    ['硫酸钾型复合肥17-6-22', '颗粒', '生姜、苹果、桃、西瓜', 'N+P₂O₅+K₂O≥45.0%，未标“含氯”'],
    ['小麦专用复合肥25-13-7', '颗粒', '小麦', 'N+P₂O₅+K₂O≥45.0%，含氯（低氯）'],
  ],
  缓释肥料: [['玉米缓释肥28-6-10', '颗粒', '玉米、高粱', 'N+P₂O₅+K₂O≥44.0%，缓释氮≥8.0%']],
  土壤调理剂: [
    ['贝壳粉土壤调理剂', '粉剂', '苹果、樱桃、生姜、花生', 'CaO≥45.0%，pH：9.0～11.0'],
    ['盐碱地土壤调理剂', '颗粒', '水稻、小麦、苜蓿、枣', 'CaO≥20.0%，S≥10.0%，pH：3.0～5.0'],
  ],
}

/**
 * Object.entries keeps the order in which these kinds are written, so the places stay the same
 * from run to run.
 */
export const fertilisers = Object.entries(products)
  .flatMap(([kind, ofKind]) =>
    ofKind.map(([name, form, crops, tech]) => ({ name, sname: `${kind}（${name}）`, form, crops, tech })),
  )
  .map((product, serial): Entry<Fertiliser> => {
    // 糖醇钙 follows the five products of the first kind, so its serial is 5: the year is 2024 + 5 %
    // 3 = 2026, the number 9006 and the id 3006.
    const code = `鲁农肥（${yearOf(serial)}）准字${9001 + serial}号`
    const registration = { id: String(3001 + serial), ...product, code, fac_name: makerOf('fertilisers', serial).name }
    const { sname, crops, fac_name } = registration
    // The texts hold the kind and product through sname, so name needn't be added. 番茄、辣椒、苹果、樱桃
    // becomes a list of four crops.
    return { registration, texts: [sname, code, fac_name], crops: crops.split('、') }
  })
