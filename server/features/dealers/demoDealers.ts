/*
 * Builds the rows of the demo's dealers from tables of places, crops, kinds and names. The places
 * are laid out in one long list, and a dealer's position there, the serial, picks the id, kind,
 * brand, person and road by counting round each list. Nothing is drawn by lot here. Adding, moving
 * or removing a part therefore shifts the ids and names of the dealers after it, while the demo's
 * views, the samples and the tests name dealers by ids such as 101 and 110.
 */
import { provinceNamed } from '../../../src/components/city/cities'
import type { Trade } from '../../../src/features/dealers/operations'
import { provinces } from '../../../src/features/dealers/provinces'
import { madeUpPhone } from '../../madeUpPhone'
import type { dealers } from './tables'

/** What is grown in the parts of a city. */
type Crops = Record<string, [crop: string, another: string]>

/** Those who lie next to the demo's farm come first. */
const inShandong: Record<string, Crops> = {
  潍坊市: {
    寿光市: ['番茄', '黄瓜'],
    青州市: ['辣椒', '桃'],
    昌乐县: ['西瓜', '甜瓜'],
    安丘市: ['生姜', '樱桃'],
    临朐县: ['樱桃', '柿子'],
    寒亭区: ['白萝卜', '西瓜'],
    潍城区: ['番茄', '草莓'],
    奎文区: ['黄瓜', '辣椒'],
  },
  济南市: {
    历下区: ['番茄', '草莓'],
    市中区: ['黄瓜', '苹果'],
    槐荫区: ['大白菜', '梨'],
    天桥区: ['番茄', '辣椒'],
    历城区: ['草莓', '樱桃'],
    长清区: ['茄子', '苹果'],
    章丘区: ['菠菜', '番茄'],
    济阳区: ['黄瓜', '西瓜'],
    莱芜区: ['生姜', '大蒜'],
    钢城区: ['桃', '生姜'],
    平阴县: ['玫瑰', '马铃薯'],
    商河县: ['大蒜', '番茄'],
  },
  青岛市: { 平度市: ['葡萄', '马铃薯'], 莱西市: ['甜瓜', '胡萝卜'], 城阳区: ['草莓', '番茄'] },
  淄博市: { 沂源县: ['苹果', '桃'], 临淄区: ['番茄', '西葫芦'] },
  枣庄市: { 滕州市: ['马铃薯', '大白菜'], 山亭区: ['桃', '樱桃'] },
  东营市: { 广饶县: ['番茄', '西葫芦'], 东营区: ['草莓', '葡萄'] },
  烟台市: { 栖霞市: ['苹果', '梨'], 莱阳市: ['梨', '草莓'], 福山区: ['樱桃', '苹果'] },
  济宁市: { 金乡县: ['大蒜', '辣椒'], 任城区: ['番茄', '黄瓜'] },
  泰安市: { 肥城市: ['桃', '马铃薯'], 岱岳区: ['板栗', '番茄'] },
  威海市: { 荣成市: ['苹果', '草莓'], 文登区: ['苹果', '葡萄'] },
  日照市: { 莒县: ['生姜', '番茄'], 岚山区: ['蓝莓', '茶叶'] },
  临沂市: { 兰陵县: ['大蒜', '辣椒'], 蒙阴县: ['桃', '苹果'], 兰山区: ['番茄', '黄瓜'] },
  德州市: { 乐陵市: ['辣椒', '枣'], 陵城区: ['西瓜', '番茄'] },
  聊城市: { 莘县: ['甜瓜', '香菇'], 东昌府区: ['黄瓜', '辣椒'] },
  滨州市: { 惠民县: ['平菇', '番茄'], 沾化区: ['枣', '葡萄'] },
  菏泽市: { 单县: ['番茄', '西瓜'], 牡丹区: ['草莓', '苹果'] },
}

/** In the first city of each. */
const elsewhere: Record<string, Crops> = {
  北京: { 大兴区: ['西瓜', '番茄'], 昌平区: ['草莓', '苹果'], 平谷区: ['桃', '梨'] },
  天津: { 西青区: ['白萝卜', '黄瓜'], 宝坻区: ['大蒜', '辣椒'], 蓟州区: ['苹果', '柿子'] },
  河北: { 藁城区: ['番茄', '黄瓜'], 赵县: ['梨', '桃'], 晋州市: ['梨', '葡萄'] },
  山西: { 小店区: ['黄瓜', '大白菜'], 清徐县: ['葡萄', '番茄'], 阳曲县: ['苹果', '西葫芦'] },
  内蒙: { 赛罕区: ['番茄', '草莓'], 武川县: ['马铃薯', '胡萝卜'], 托克托县: ['辣椒', '葡萄'] },
  辽宁: { 于洪区: ['黄瓜', '生菜'], 新民市: ['西瓜', '番茄'], 法库县: ['红薯', '草莓'] },
  吉林: { 双阳区: ['草莓', '番茄'], 农安县: ['甜瓜', '辣椒'], 榆树市: ['大白菜', '马铃薯'] },
  黑龙江: { 呼兰区: ['马铃薯', '大白菜'], 双城区: ['甜瓜', '番茄'], 尚志市: ['蓝莓', '黄瓜'] },
  上海: { 浦东新区: ['西瓜', '桃'], 崇明区: ['柑橘', '西兰花'], 金山区: ['草莓', '葡萄'] },
  江苏: { 江宁区: ['草莓', '生菜'], 溧水区: ['蓝莓', '草莓'], 六合区: ['番茄', '菠菜'] },
  浙江: { 萧山区: ['白萝卜', '西兰花'], 余杭区: ['葡萄', '番茄'], 建德市: ['草莓', '柑橘'] },
  安徽: { 瑶海区: ['番茄', '黄瓜'], 长丰县: ['草莓', '葡萄'], 肥东县: ['西瓜', '辣椒'] },
  福建: { 长乐区: ['红薯', '花椰菜'], 永泰县: ['李子', '柑橘'], 福清市: ['番茄', '苦瓜'] },
  江西: { 新建区: ['西瓜', '辣椒'], 安义县: ['葡萄', '丝瓜'], 进贤县: ['辣椒', '西瓜'] },
  河南: { 惠济区: ['番茄', '葡萄'], 中牟县: ['大蒜', '西瓜'], 新郑市: ['枣', '樱桃'] },
  湖北: { 东西湖区: ['菠菜', '番茄'], 黄陂区: ['草莓', '黄瓜'], 蔡甸区: ['豌豆', '西瓜'] },
  湖南: { 望城区: ['辣椒', '葡萄'], 长沙县: ['辣椒', '丝瓜'], 宁乡市: ['黄瓜', '桃'] },
  广东: { 从化区: ['火龙果', '柑橘'], 增城区: ['丝瓜', '苦瓜'], 南沙区: ['香蕉', '番茄'] },
  广西: { 西乡塘区: ['香蕉', '火龙果'], 武鸣区: ['柑橘', '香蕉'], 横州市: ['苦瓜', '辣椒'] },
  海南: { 琼山区: ['辣椒', '火龙果'], 美兰区: ['冬瓜', '苦瓜'], 秀英区: ['香蕉', '菠萝'] },
  重庆: { 潼南区: ['柠檬', '白萝卜'], 江津区: ['柑橘', '茄子'], 璧山区: ['葡萄', '生菜'] },
  四川: { 龙泉驿区: ['桃', '葡萄'], 蒲江县: ['猕猴桃', '柑橘'], 彭州市: ['大蒜', '花椰菜'] },
  贵州: { 花溪区: ['辣椒', '草莓'], 修文县: ['猕猴桃', '番茄'], 清镇市: ['辣椒', '大白菜'] },
  云南: { 呈贡区: ['玫瑰', '草莓'], 嵩明县: ['花椰菜', '草莓'], 宜良县: ['板栗', '豌豆'] },
  西藏: { 堆龙德庆区: ['番茄', '黄瓜'], 城关区: ['大白菜', '白萝卜'], 曲水县: ['马铃薯', '西瓜'] },
  陕西: { 灞桥区: ['樱桃', '葡萄'], 阎良区: ['甜瓜', '番茄'], 周至县: ['猕猴桃', '草莓'] },
  甘肃: { 七里河区: ['桃', '番茄'], 榆中县: ['花椰菜', '大白菜'], 永登县: ['玫瑰', '豌豆'] },
  青海: { 城北区: ['番茄', '草莓'], 湟中区: ['马铃薯', '大白菜'], 湟源县: ['胡萝卜', '马铃薯'] },
  宁夏: { 兴庆区: ['番茄', '辣椒'], 贺兰县: ['番茄', '葡萄'], 灵武市: ['枣', '西瓜'] },
  新疆: { 头屯河区: ['葡萄', '甜瓜'], 米东区: ['番茄', '辣椒'], 乌鲁木齐县: ['马铃薯', '草莓'] },
  台湾: { 万华区: ['香蕉', '菠菜'], 内湖区: ['草莓', '菠萝'], 北投区: ['柑橘', '生菜'] },
  香港: { 东区: ['生菜', '番茄'], 中西区: ['菠菜', '苹果'], 南区: ['黄瓜', '柑橘'] },
  澳门: { 花王堂区: ['菠菜', '番茄'], 大堂区: ['生菜', '苹果'], 风顺堂区: ['黄瓜', '香蕉'] },
}

/** A kind of dealer. */
interface Kind {
  /** What the firm's name ends with. */
  name: string
  companyType: '有限责任公司' | '农民专业合作社' | '个体工商户'
  /**
   * The values are bits: 1 is retail, 2 is wholesale, and 3 is both, which the search by trade
   * relies on.
   */
  trade: Trade
  /**
   * Gets the two crops of the part where the dealer is. Kinds that sell supplies ignore them.
   */
  scope: (crop: string, another: string) => string[]
}

/**
 * For parts whose name ends in 区. Places with consecutive serials get consecutive kinds, so four
 * dealers in one such part are of four different kinds.
 */
const inTown: Kind[] = [
  {
    name: '果蔬批发有限公司',
    companyType: '有限责任公司',
    trade: 2,
    scope: (crop, another) => [`${crop}批发`, `${another}批发`, '产地代收'],
  },
  {
    name: '生鲜超市',
    companyType: '个体工商户',
    trade: 1,
    // The second crop is left out; the other two entries are the same everywhere.
    scope: (crop) => [`${crop}直采`, '蔬菜零售', '水果零售'],
  },
  {
    name: '农产品配送有限公司',
    companyType: '有限责任公司',
    trade: 3,
    scope: (crop, another) => [`${crop}采购`, `${another}采购`, '食堂配送', '社区团购'],
  },
  {
    name: '农资经营部',
    companyType: '个体工商户',
    trade: 3,
    scope: () => ['种子', '肥料', '农药', '地膜'],
  },
]

/**
 * For the parts that are not a 区, so counties and smaller cities.
 */
const inTheCountry: Kind[] = [
  {
    name: '果蔬购销专业合作社',
    companyType: '农民专业合作社',
    trade: 2,
    // For 寿光市 with 番茄 and 黄瓜 this gives 番茄收购, 黄瓜收购 and 分级包装.
    scope: (crop, another) => [`${crop}收购`, `${another}收购`, '分级包装'],
  },
  {
    name: '农资超市',
    companyType: '个体工商户',
    trade: 1,
    scope: () => ['种子', '肥料', '农药', '滴灌设备'],
  },
  {
    name: '种苗有限公司',
    companyType: '有限责任公司',
    trade: 3,
    scope: (crop, another) => [`${crop}种苗`, `${another}种苗`, '代育代购', '栽培指导'],
  },
  {
    name: '果蔬冷藏有限公司',
    companyType: '有限责任公司',
    trade: 2,
    scope: (crop, another) => [`${crop}收购`, `${another}收购`, '冷藏保鲜', '冷链运输'],
  },
]

/** So many that no two dealers of a city get the same name, whatever their kinds. */
const brands = [
  ...['畦香', '耘禾', '露畦', '谷垄', '圃鲜', '禾畦', '耘香', '田垄', '菽禾', '青圃', '绿畦', '金垄', '丰畦', '沃垄'],
  ...['润圃', '晨圃', '春畦', '秋稼', '嘉圃', '瑞畦', '惠畦', '盛圃', '和垄', '乐圃', '永畦', '兴垄', '穗稼', '蔬畦'],
  ...['果圃', '新畦', '垄上'],
]
/**
 * Spreading the string gives one surname for each character, so a surname of two characters cannot
 * be added here.
 */
const surnames = [...'王李张刘陈杨赵孙周吴徐马朱胡郭林何高梁宋郑谢韩']
/**
 * 29 given names against 23 surnames: the lengths share no factor, so a full name comes back only
 * after 23 × 29 = 667 dealers, more than the tables above yield.
 */
const givenNames = [
  ...['志强', '秀梅', '建军', '海霞', '玉峰', '春燕', '立新', '桂芳', '永胜', '晓东', '凤英', '国栋', '丽娟', '德福'],
  ...['红梅', '长江', '淑珍', '振华', '爱玲', '家兴', '文斌', '翠兰', '世平', '素云', '金山', '月华', '明亮', '俊杰'],
  ...['彩霞'],
]
const roads = ['迎宾路', '建设路', '振兴路', '兴农路', '新华路', '富民路', '育才路']

/**
 * Stands for one dealer's place, not for a part: a part with two dealers is in the list twice, as
 * the same object.
 */
interface Place {
  province: string
  city: string
  part: string
  crops: Crops[string]
}

/** Each part of a city has so many dealers. */
const placesIn = (province: string, city: string, parts: Crops, most: number): Place[] =>
  Object.entries(parts).flatMap(([part, crops]) => Array<Place>(most).fill({ province, city, part, crops }))

/**
 * The order decides the ids, so 山东 has to stay in front. It has no entry in elsewhere, and the
 * fallback to {} keeps it from being added a second time when the provinces are gone through.
 */
const places = [
  ...Object.entries(inShandong).flatMap(([city, parts]) =>
    // The directory opens there.
    placesIn('山东', city, parts, city === '济南市' ? 4 : 2),
  ),
  ...provinces.flatMap((province) =>
    placesIn(province, provinceNamed(province).cities[0]!, elsewhere[province] ?? {}, 2),
  ),
]

/**
 * Starts again at the front when the list ends: with 31 brands, serial 31 gets the first one
 * again. The kind has then moved on by 31 % 4 = 3, so the 48 dealers of 济南市 still have different
 * names. The list must not be empty.
 */
const oneOf = <Item>(list: Item[], serial: number) => list[serial % list.length]!

/**
 * Serial 0 is the first place, 寿光市 in 潍坊市. It gets id 101, grade 1, the first kind of the country
 * and the name 寿光畦香果蔬购销专业合作社, at number 8 of the first road. Every third dealer has grade 1, so
 * the six dealers in the first city of a province include both grades. Serials 28, 57 and so on
 * have no phone. House numbers lie between 8 and 197: serial 6 gives 222 % 190 + 8 = 40.
 */
export const demoDealers = places.map(({ province, city, part, crops }, serial): typeof dealers.$inferInsert => {
  // Decides twice: from which list the kind comes, and whether the name begins with the city or
  // with the part.
  const isTown = part.endsWith('区')
  // What is left in kind, companyType and trade, is spread into the row below.
  const { name, scope, ...kind } = oneOf(isTown ? inTown : inTheCountry, serial)
  // Where province and city bear the same name, it is cut out of the province so that the address
  // does not say it twice.
  const region = provinceNamed(province).name.replace(city, '') + city + part
  return {
    id: 101 + serial,
    province,
    city,
    ...kind,
    grade: serial % 3 ? 2 : 1,
    // Names of one character keep what follows it.
    name: (isTown ? city : part).replace(/(?<=..)[市县]$/, '') + oneOf(brands, serial) + name,
    phone: serial % 29 === 28 ? '暂无' : madeUpPhone(serial + 1),
    address: `${region}${oneOf(roads, serial)}${((serial * 37) % 190) + 8}号`,
    scope: scope(...crops).join('、'),
    legalPerson: oneOf(surnames, serial) + oneOf(givenNames, serial),
  }
})
