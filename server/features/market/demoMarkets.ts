/** A wholesale market of the demo data. It is made up, and so is what it quotes. */
export interface DemoMarket {
  /**
   * Unique and consecutive from 101 to 132, in the order of the list, so the next market at the
   * end would be 133. Don't look for the home market by dearness: 昆明 (126) has 0 as well as 寿光
   * (101). The entries pass id, name, province and place in one spread object, and the
   * coordinates, dearness and isForProduce in another. TypeScript doesn't report unknown keys that
   * come in through a spread, so a misspelt isForProduce would compile and leave the market
   * without its flag, whereas a misspelt id would fail as a missing property.
   */
  id: number
  /**
   * City, kind and 批发市场 in one string. The kind has to agree with isForProduce, as nothing derives
   * one from the other: the markets named 蔬菜 or 果蔬 have the flag, those named 农产品 or 农副产品 don't.
   * So 石家庄蔬菜批发市场 is for produce only, while 济南农产品批发市场 also has grain, meat and fish in its
   * description. The province can't stand in for the name as a key, since 山东 has three markets,
   * 101 to 103.
   */
  name: string
  /** As the pages name it, without 省 or 自治区. */
  province: string
  /**
   * The address from the province down, with the province in its full form: 广西 becomes 广西壮族自治区 and
   * 内蒙 becomes 内蒙古自治区. In every entry it begins with the text of province, but a search anywhere
   * inside it would mislead: the market in 南宁 lies in 江西镇, so looking for 江西 would find it along
   * with the one in 南昌. Most addresses end at a 镇 or 街道, but 乌鲁木齐 and 台北 stop at the district, so
   * don't count on a fixed number of parts.
   */
  place: string
  /**
   * Degrees east with two decimals, which places a market to within about a kilometre and not at
   * its gate. The values run from 87.58 for 乌鲁木齐 to 126.78 for 哈尔滨. They are all larger than any
   * latitude in the list, so a swapped pair can be told by its size; the compiler won't notice it,
   * as both fields are plain numbers.
   */
  longitude: number
  /**
   * Degrees north, from 19.88 for 海口 to 45.79 for 哈尔滨. A step of 0.01 is about 1.1 km here but
   * less in longitude, because meridians draw together towards the pole: at 寿光, latitude 36.89, it
   * is 1.1 × cos 36.89° ≈ 0.9 km. The distance between two markets therefore can't be taken from
   * the bare differences in degrees.
   */
  latitude: number
  /** How much more is paid here than in 寿光. */
  dearness: number
  /** What is grown around it, and so costs less; the first three stand in its picture. */
  grown: string
  /** Vegetables and fruit, and nothing else. */
  isForProduce?: true
  /**
   * Fixed Chinese prose about goods, trading hours and deliveries. Nothing computes it from the
   * other fields, so a change to grown, dearness or isForProduce has to be carried into the text
   * by hand. For 昆明 the text calls local tomatoes cheap, which fits 番茄 in grown and a dearness of
   * 0; for 上海 it puts tomato and cucumber prices near the top, which fits 0.11, the highest
   * dearness in the list. Opening hours stand only here, in words such as 凌晨两点, so an entry has no
   * value to sort or compare them by.
   */
  description: string
}

/** The one at home comes first. */
export const demoMarkets: DemoMarket[] = [
  {
    ...{ id: 101, name: '寿光蔬菜批发市场', province: '山东', place: '山东省潍坊市寿光市文家街道' },
    ...{ longitude: 118.72, latitude: 36.89, dearness: 0, isForProduce: true },
    grown: '番茄 黄瓜 辣椒 甜椒 茄子 西葫芦 丝瓜 苦瓜 生菜 菠菜 甜瓜 大白菜 胡萝卜 白萝卜 生姜',
    description:
      '以大棚蔬菜为主，番茄、黄瓜、辣椒常年有货。凌晨两点开市，上午九点前成交最多，冬季雨雪天当天到货少、价格走高。零散的菜可以先送到合作社的收购点，凑够一车再进场。',
  },
  {
    ...{ id: 102, name: '济南农产品批发市场', province: '山东', place: '山东省济南市历城区郭店街道' },
    ...{ longitude: 117.25, latitude: 36.75, dearness: 0.02 },
    grown: '小麦 玉米 大蒜 草莓 樱桃 苹果 桃 板栗',
    description:
      '供应济南城区和周边县市。蔬菜区在东门，粮油、肉蛋和水产在西门。下午四点起外地车辆进场，夜里十一点到早上六点交易，进场要带承诺达标合格证。',
  },
  {
    ...{ id: 103, name: '青岛农产品批发市场', province: '山东', place: '山东省青岛市城阳区流亭街道' },
    ...{ longitude: 120.39, latitude: 36.26, dearness: 0.05 },
    grown: '对虾 牡蛎 花生 梭子蟹 鱿鱼 葡萄 苹果 梨 樱桃 胡萝卜',
    description:
      '海鲜和果蔬两头都旺，出口加工厂也在这里挑货。对规格要求高，番茄、辣椒按大小分级装箱更好卖。早上四点开市，水产区全天营业。',
  },
  {
    ...{ id: 104, name: '北京果蔬批发市场', province: '北京', place: '北京市大兴区黄村镇' },
    ...{ longitude: 116.34, latitude: 39.73, dearness: 0.08, isForProduce: true },
    grown: '大白菜 西瓜 草莓 桃',
    description:
      '北方蔬菜的主要集散地之一，冬季多半的菜来自山东、河北的大棚。夜里到货，凌晨三点前最忙。货车进京要提前办好通行手续。',
  },
  {
    ...{ id: 105, name: '上海果蔬批发市场', province: '上海', place: '上海市青浦区华新镇' },
    ...{ longitude: 121.23, latitude: 31.24, dearness: 0.11, isForProduce: true },
    grown: '草莓 生菜 葡萄',
    description:
      '销量大，对品相和包装要求高，精品番茄、小黄瓜和草莓价格常在前列。晚上八点开市，凌晨两点前成交最多，泡沫箱要盖严防冻。',
  },
  {
    ...{ id: 106, name: '南京农副产品批发市场', province: '江苏', place: '江苏省南京市江宁区上坊街道' },
    ...{ longitude: 118.89, latitude: 31.95, dearness: 0.06 },
    grown: '水稻 草鱼 荷花 草莓 生菜 西兰花 小麦 油菜 梭子蟹',
    description: '辐射南京和皖东。青菜、西兰花多来自本省，冬季番茄、黄瓜靠北方大棚。晚上九点到凌晨五点交易。',
  },
  {
    ...{ id: 107, name: '杭州果蔬批发市场', province: '浙江', place: '浙江省杭州市余杭区良渚街道' },
    ...{ longitude: 120.05, latitude: 30.38, dearness: 0.09, isForProduce: true },
    grown: '柑橘 西兰花 香菇 生菜',
    description: '水果区比蔬菜区大，柑橘、草莓走货快。生鲜电商在这里集中采购，要求统一装箱、当天采收。夜里十点开市。',
  },
  {
    ...{ id: 108, name: '福州农产品批发市场', province: '福建', place: '福建省福州市闽侯县南屿镇' },
    ...{ longitude: 119.2, latitude: 25.98, dearness: 0.07 },
    grown: '茶叶 牡蛎 鱿鱼 柑橘 香菇 平菇 花椰菜 李子 对虾',
    description: '叶菜本地供应充足，北方来的番茄、大白菜、胡萝卜冬季好销。茶叶和干货在二楼，海鲜凌晨一点开市。',
  },
  {
    ...{ id: 109, name: '南昌农产品批发市场', province: '江西', place: '江西省南昌市青云谱区青云谱镇' },
    ...{ longitude: 115.92, latitude: 28.61, dearness: 0.04 },
    grown: '水稻 柑橘 草鱼 油菜 猪肉',
    description: '赣南柑橘从十一月起大量上市。外地蔬菜晚上到货，凌晨两点到六点交易，春节前半个月销量翻倍。',
  },
  {
    ...{ id: 110, name: '合肥农产品批发市场', province: '安徽', place: '安徽省合肥市肥东县撮镇镇' },
    ...{ longitude: 117.45, latitude: 31.81, dearness: 0.04 },
    grown: '草莓 水稻 小麦 油菜 梨 草鱼 鸡肉',
    description: '长丰草莓就近供应，价格比沿海低。蔬菜区晚上十点开市，山东来车从北门进场。',
  },
  {
    ...{ id: 111, name: '南宁果蔬批发市场', province: '广西', place: '广西壮族自治区南宁市江南区江西镇' },
    ...{ longitude: 108.16, latitude: 22.75, dearness: 0.02, isForProduce: true },
    grown: '火龙果 香蕉 柑橘 芒果 苦瓜 丝瓜 辣椒 番茄 西瓜',
    description: '热带水果和冬季南菜的产地市场，砂糖橘、火龙果整车发往北方。苹果、梨等北方水果在这里好卖。',
  },
  {
    ...{ id: 112, name: '广州果蔬批发市场', province: '广东', place: '广东省广州市白云区石井街道' },
    ...{ longitude: 113.23, latitude: 23.2, dearness: 0.1, isForProduce: true },
    grown: '香蕉 苦瓜 生菜 丝瓜 冬瓜',
    description:
      '南方最热闹的果蔬市场之一，进口水果也多在这里分销。北方的胡萝卜、大白菜、苹果常年有客商收。夜里十一点开市。',
  },
  {
    ...{ id: 113, name: '海口果蔬批发市场', province: '海南', place: '海南省海口市琼山区云龙镇' },
    ...{ longitude: 110.47, latitude: 19.88, dearness: 0.04, isForProduce: true },
    grown: '椰子 芒果 菠萝 香蕉 火龙果 辣椒 苦瓜 丝瓜 茄子 黄瓜 西瓜 甜瓜',
    description: '十二月到四月是冬季瓜菜出岛的旺季，辣椒、苦瓜、西瓜整车过海。叶菜和北方水果要从岛外调入，价格较高。',
  },
  {
    ...{ id: 114, name: '郑州农产品批发市场', province: '河南', place: '河南省郑州市中牟县刘集镇' },
    ...{ longitude: 113.93, latitude: 34.76, dearness: 0.02 },
    grown: '小麦 大蒜 花生 玉米 红薯 西瓜 香菇 猪肉 鸡蛋 枣',
    description: '中原的集散中心，四面八方的车都在这里换货。大蒜、红薯论车卖。全天开市，凌晨蔬菜最全。',
  },
  {
    ...{ id: 115, name: '长沙农产品批发市场', province: '湖南', place: '湖南省长沙市长沙县黄兴镇' },
    ...{ longitude: 113.13, latitude: 28.15, dearness: 0.05 },
    grown: '水稻 辣椒 柑橘 草鱼 猪肉 荷花 油菜 茶叶',
    description: '辣椒的销量比别处大，尖椒、线椒、朝天椒分开卖。晚上十点开市，水果区早上六点才最热闹。',
  },
  {
    ...{ id: 116, name: '武汉农产品批发市场', province: '湖北', place: '湖北省武汉市洪山区青菱街道' },
    ...{ longitude: 114.27, latitude: 30.45, dearness: 0.05 },
    grown: '草鱼 荷花 油菜 水稻 香菇 柑橘 白萝卜',
    description: '九省通衢，南菜北菜在这里碰头。淡水鱼活鲜供应量大。蔬菜凌晨一点开市，外地车辆傍晚就可以进场排队。',
  },
  {
    ...{ id: 117, name: '石家庄蔬菜批发市场', province: '河北', place: '河北省石家庄市长安区西兆通镇' },
    ...{ longitude: 114.61, latitude: 38.07, dearness: 0.01, isForProduce: true },
    grown: '大白菜 梨 黄瓜 番茄 西葫芦 板栗 桃 草莓',
    description: '本省大棚菜就近进场，价格平稳，外地菜多转往北京和山西。雪花梨、鸭梨冬季出库量大。凌晨三点开市。',
  },
  {
    ...{ id: 118, name: '呼和浩特农产品批发市场', province: '内蒙', place: '内蒙古自治区呼和浩特市赛罕区金河镇' },
    ...{ longitude: 111.82, latitude: 40.74, dearness: 0.06 },
    grown: '羊肉 马铃薯 向日葵 牛肉 玉米 绿豆 苜蓿 洋葱',
    description: '羊肉、马铃薯和杂粮外销，冬季鲜菜几乎全靠外调。气温低，叶菜和番茄要用棉被车运。早上五点开市。',
  },
  {
    ...{ id: 119, name: '太原农产品批发市场', province: '山西', place: '山西省太原市小店区北格镇' },
    ...{ longitude: 112.54, latitude: 37.64, dearness: 0.04 },
    grown: '谷子 枣 高粱 苹果 绿豆 葡萄 羊肉',
    description: '小米、红枣、杂粮是本地特产。冬季蔬菜多从山东、河北来，下雪封路时价格涨得快。凌晨两点开市。',
  },
  {
    ...{ id: 120, name: '银川农产品批发市场', province: '宁夏', place: '宁夏回族自治区银川市兴庆区大新镇' },
    ...{ longitude: 106.33, latitude: 38.46, dearness: 0.05 },
    grown: '羊肉 水稻 苜蓿 玉米 葡萄 牛肉',
    description: '滩羊和大米远近闻名。设施蔬菜春秋自给，十二月到三月要从外地补货。上午也有零担交易。',
  },
  {
    ...{ id: 121, name: '西宁农产品批发市场', province: '青海', place: '青海省西宁市城东区韵家口镇' },
    ...{ longitude: 101.86, latitude: 36.6, dearness: 0.08 },
    grown: '牛肉 油菜 马铃薯 羊肉',
    description: '供应西宁和海东。夏季冷凉蔬菜外销，冬季鲜菜和水果靠外调，运费占价格的不小一部分。早上六点开市。',
  },
  {
    ...{ id: 122, name: '乌鲁木齐果蔬批发市场', province: '新疆', place: '新疆维吾尔自治区乌鲁木齐市沙依巴克区' },
    ...{ longitude: 87.58, latitude: 43.79, dearness: 0.07, isForProduce: true },
    grown: '葡萄 甜瓜 枣 梨 苹果 杏 洋葱',
    description: '干鲜果品大市场，葡萄干、红枣、香梨发往全国。冬季叶菜和草莓从内地运来，路上要四五天，耐运的才划算。',
  },
  {
    ...{ id: 123, name: '兰州农产品批发市场', province: '甘肃', place: '甘肃省兰州市榆中县定远镇' },
    ...{ longitude: 104.0, latitude: 35.95, dearness: 0.05 },
    grown: '马铃薯 苹果 洋葱 苜蓿 花椰菜 大白菜 羊肉',
    description: '高原夏菜六月到十月外销，冬季转为调入市场。马铃薯、洋葱常年论车走。凌晨三点开市。',
  },
  {
    ...{ id: 124, name: '西安农产品批发市场', province: '陕西', place: '陕西省西安市灞桥区新筑街道' },
    ...{ longitude: 109.08, latitude: 34.42, dearness: 0.04 },
    grown: '猕猴桃 苹果 柿子 小麦 枣 樱桃 板栗',
    description: '猕猴桃、苹果在这里定价，冷库多，入冬后出库量大。蔬菜从四川和山东两边来。夜里十二点开市。',
  },
  {
    ...{ id: 125, name: '成都农产品批发市场', province: '四川', place: '四川省成都市双流区彭镇' },
    ...{ longitude: 103.86, latitude: 30.57, dearness: 0.03 },
    grown: '柑橘 柠檬 油菜 豌豆 猕猴桃 猪肉 花椰菜 白萝卜',
    description: '冬季叶菜、豌豆和萝卜本地就多，价格低。柑橘品种全，从十月卖到五月。晚上九点开市。',
  },
  {
    ...{ id: 126, name: '昆明果蔬批发市场', province: '云南', place: '云南省昆明市官渡区小板桥街道' },
    ...{ longitude: 102.77, latitude: 24.95, dearness: 0, isForProduce: true },
    grown: '蓝莓 豌豆 西兰花 草莓 生菜 洋葱 番茄 芒果',
    description: '四季有鲜菜，蓝莓和豌豆冬季外销多。北方水果销路稳，当地番茄价格低，不宜往这里发。',
  },
  {
    ...{ id: 127, name: '贵阳农产品批发市场', province: '贵州', place: '贵州省贵阳市花溪区石板镇' },
    ...{ longitude: 106.6, latitude: 26.43, dearness: 0.05 },
    grown: '辣椒 茶叶 猕猴桃 李子 猪肉',
    description: '干辣椒和鲜椒都有专区。冬季气温低、雾多，外地菜到得晚，上午还能卖个好价。',
  },
  {
    ...{ id: 128, name: '拉萨农产品批发市场', province: '西藏', place: '西藏自治区拉萨市城关区蔡公堂街道' },
    ...{ longitude: 91.2, latitude: 29.65, dearness: 0.05 },
    grown: '牛肉 油菜 马铃薯 番茄 黄瓜 辣椒',
    description: '城郊大棚供应一部分鲜菜，其余走青藏线进来。路远、海拔高，包装要结实，水果比内地贵。',
  },
  {
    ...{ id: 129, name: '长春农产品批发市场', province: '吉林', place: '吉林省长春市宽城区兰家镇' },
    ...{ longitude: 125.33, latitude: 44.02, dearness: 0.06 },
    grown: '玉米 大豆 水稻 葡萄 红豆 牛肉',
    description: '玉米、大豆外销，冬季鲜菜靠山东、辽宁的大棚。零下二十度，卸货要快，番茄、黄瓜进暖库交易。',
  },
  {
    ...{ id: 130, name: '哈尔滨农产品批发市场', province: '黑龙江', place: '黑龙江省哈尔滨市道外区团结镇' },
    ...{ longitude: 126.78, latitude: 45.79, dearness: 0.08 },
    grown: '大豆 水稻 玉米 红豆 蓝莓 马铃薯',
    description: '大米和大豆的产地市场。十一月到三月鲜菜全靠外调，价格比关内高，运输要保温。早上四点开市。',
  },
  {
    ...{ id: 131, name: '沈阳农产品批发市场', province: '辽宁', place: '辽宁省沈阳市于洪区平罗街道' },
    ...{ longitude: 123.24, latitude: 41.93, dearness: 0.04 },
    grown: '草莓 苹果 樱桃 花生 玉米 黄瓜 番茄 梨 对虾',
    description: '本省日光温室多，草莓和黄瓜就近供应。大连的樱桃、对虾走货快。凌晨两点开市，冬季有暖棚卸货区。',
  },
  {
    ...{ id: 132, name: '台北果蔬批发市场', province: '台湾', place: '台湾省台北市万华区' },
    ...{ longitude: 121.49, latitude: 25.03, dearness: 0.06, isForProduce: true },
    grown: '菠萝 芒果 香蕉 柑橘 火龙果',
    description: '热带水果品种多，叶菜当天采收当天卖。凌晨三点开市，价格已折算成人民币。',
  },
]
