/*
 * Holds the planting projects of the demo data as plain records, in three lists that are joined
 * into one at the end. None of them is a finished row: days are counted from the filling, and the
 * revenue, the picture and the sentences on guarantee and returns are worked out when the rows are
 * written. A project's place in the joined list decides its id, and its days decide whether the
 * app lists it as open or as past.
 */
import type { Crop } from '../../pictures/crops'

/**
 * The sentence on returns names what is left after the investment, so a record makes sense only if
 * `bears` times `price` is more than `investment`: 3000 kg at 2.2 yuan bring 6600, and less 2900
 * that leaves 3700.
 */
export interface DemoProject {
  crop: Crop
  title: string
  buyer: string
  /** Counted in days from the one on which the database is filled. */
  opens: number
  /**
   * Closing is at 18 o'clock on this day and opening at 9, so a project with the same number in
   * both is open for nine hours. Below 0 it has ended before the database is filled.
   */
  closes: number
  /**
   * Left out rather than false, and written in none of the records below: the joining at the end
   * sets it. In the row it becomes 1 or 0.
   */
  isPremium?: true
  /** Kilograms that a mu bears in a normal year, and yuan for each that the buyer promises. */
  bears: number
  /**
   * It goes into the guarantee as it stands here and may have a fraction, while the revenue made
   * from it is rounded to whole yuan.
   */
  price: number
  /** Yuan for a mu. */
  investment: number
  /** In mu. */
  area: number
  /**
   * One decimal at most, such as 1.5, because a subscription to exactly this much has to pass the
   * check on the number that a grower enters. The demo subscriptions of others come to as much as
   * ten times this for one project, so `area` must be well above that for something to be left.
   */
  leastArea: number
  /**
   * Like `demand`, it is sent with the details of a single project but not with the lists.
   */
  introduction: string
  demand: string
}

/**
 * All but one have opened by the time of filling. The sweet potatoes open 9 days later: until then
 * they are listed, but a subscription is refused with the date on which they open. Each record
 * spreads two groups of short fields and then adds its texts; if both groups held the same field,
 * the later value would win.
 */
const open: DemoProject[] = [
  {
    ...{ crop: '马铃薯', title: '滕州早春马铃薯', buyer: '滕州丰泽薯业', opens: -12, closes: 24 },
    ...{ bears: 3000, price: 2.2, investment: 2900, area: 600, leastArea: 5 },
    introduction: '双膜覆盖，2月上中旬播种，5月上旬收获。统一供应脱毒种薯，赶在南方薯下市、北方薯没上市的空档。',
    demand: '沙壤土，能排能灌，前两年没有种过茄子、辣椒、番茄。单薯100克以上，没有青皮和虫眼。',
  },
  {
    ...{ crop: '西瓜', title: '昌乐拱棚早西瓜', buyer: '昌乐瑞田瓜果合作社', opens: -8, closes: 30 },
    ...{ bears: 4000, price: 2.4, investment: 4200, area: 300, leastArea: 3 },
    introduction: '嫁接苗2月下旬定植，拱棚里三层膜保温，5月中旬第一茬瓜上市。合作社派技术员管到坐果。',
    demand: '有拱棚或者愿意新搭。中心糖度11度以上，八成五熟采收，不用膨大剂。',
  },
  {
    ...{ crop: '胡萝卜', title: '莱西春播胡萝卜出口', buyer: '青岛禾盛食品', opens: -20, closes: 45 },
    ...{ bears: 4500, price: 1.2, investment: 1700, area: 800, leastArea: 10 },
    introduction: '3月上旬播种，6月中下旬收获，洗净分级后装箱出口。收获由工厂出机械。',
    demand: '土层30厘米内没有石块。用药听从工厂的清单，每次用药都要有记录。',
  },
  {
    ...{ crop: '西兰花', title: '春季西兰花保鲜订单', buyer: '安丘绿源蔬菜', opens: -6, closes: 38 },
    ...{ bears: 1100, price: 4, investment: 1900, area: 260, leastArea: 4 },
    introduction: '工厂育苗，3月中旬移栽，5月下旬采收。采收当天进预冷库，不压在地里。',
    demand: '花球直径11到14厘米，紧实不散。地头能进3吨冷藏车。',
  },
  {
    ...{ crop: '花生', title: '莒南高油酸花生', buyer: '莒南福临油脂', opens: -3, closes: 95 },
    ...{ bears: 350, price: 7.6, investment: 900, area: 1500, leastArea: 10 },
    introduction: '4月底到5月初播种，9月上旬收获。种子由油厂统一供应，油酸含量75%以上，价格比普通花生高一成多。',
    demand: '只种供应的种子，和普通花生隔开收、隔开晒。水分晒到8%以下。',
  },
  {
    ...{ crop: '红薯', title: '烟薯25烤薯订单', buyer: '泗水田香薯业', opens: 9, closes: 110 },
    ...{ bears: 2500, price: 2.2, investment: 1500, area: 500, leastArea: 5 },
    introduction: '5月上旬栽脱毒苗，10月霜降前收完。专供烤薯店，糖化后甜度高，单薯150到400克的都要。',
    demand: '丘陵沙土最好。收获时轻拿轻放，破皮的另算。',
  },
  {
    ...{ crop: '玉米', title: '鲜食糯玉米分期播种', buyer: '德州金穗速冻食品', opens: -1, closes: 85 },
    ...{ bears: 900, price: 2.4, investment: 700, area: 1200, leastArea: 20 },
    introduction: '从4月中旬起每隔7天播一批，工厂按批来收，不会挤在一起。乳熟期3天内收完，秸秆可以卖给牛场。',
    demand: '周围300米不种普通玉米。收获那天由工厂定，不能自己推迟。',
  },
]

/**
 * These are twelve, two more than a page holds. Right after the filling, sorted by closing day,
 * the first page runs from the tomatoes (18) to the sweet peppers (60), and the blueberries (65)
 * and the ginger (70) are on the second.
 */
const premium: DemoProject[] = [
  {
    ...{ crop: '番茄', title: '早春大棚番茄直供', buyer: '济南鲜到家超市', opens: -15, closes: 18 },
    ...{ bears: 7000, price: 5, investment: 14000, area: 80, leastArea: 2 },
    introduction: '口感番茄，2月中旬定植，4月底开始采收。超市每周来车三次，按当天订单装箱。',
    demand: '日光温室，有滴灌。糖度6度以上，果面八成红时采收，采收前7天不用药。',
  },
  {
    ...{ crop: '黄瓜', title: '水果黄瓜周年供应', buyer: '潍坊悦蔬配送', opens: -10, closes: 25 },
    ...{ bears: 9000, price: 4.4, investment: 15500, area: 60, leastArea: 1.5 },
    introduction: '一年两茬，供应学校和酒店。棚与棚错开定植，每天都有瓜可摘。',
    demand: '瓜长14到18厘米，顶花带刺。每批都做农药残留快检，不合格当场退回。',
  },
  {
    ...{ crop: '甜椒', title: '彩椒出口订单', buyer: '寿光百川农产品', opens: -5, closes: 60 },
    ...{ bears: 6000, price: 6, investment: 14500, area: 90, leastArea: 2 },
    introduction: '红、黄两色，7月底育苗，9月上旬定植，冬春采收五个月。育苗由公司承担。',
    demand: '日光温室夜温不低于12℃。单果160到220克，颜色转足九成。',
  },
  {
    ...{ crop: '生姜', title: '安丘大姜保价', buyer: '安丘恒丰姜业', opens: -9, closes: 70 },
    ...{ bears: 4500, price: 5, investment: 9500, area: 200, leastArea: 3 },
    introduction: '4月上中旬催芽下种，10月下旬收获。公司有气调库，收获后不用急着卖。',
    demand: '三年内没有种过姜，也没有得过姜瘟。种姜要先给公司看过。',
  },
  {
    ...{ crop: '葡萄', title: '阳光玫瑰控产精品', buyer: '平度果香园', opens: -30, closes: 48 },
    ...{ bears: 1500, price: 14, investment: 9500, area: 120, leastArea: 3 },
    introduction: '每亩只留1500公斤，穗重650克左右。第三年进入盛果期，前两年可以套种草莓。',
    demand: '避雨棚，能按公司的图纸搭架。糖度18度以上采收，不用着色剂。',
  },
  {
    ...{ crop: '樱桃', title: '大棚樱桃早熟园', buyer: '烟台山海果业', opens: -18, closes: 40 },
    ...{ bears: 800, price: 40, investment: 15000, area: 70, leastArea: 2 },
    introduction: '美早和红灯，大棚里4月上旬上市，比露地早一个多月。栽五年生大苗，第三年进入盛果期。',
    demand: '有卷帘和通风。果径26毫米以上，带柄采收，当天预冷。',
  },
  {
    ...{ crop: '苹果', title: '矮砧密植苹果园', buyer: '栖霞红林果品', opens: -25, closes: 55 },
    ...{ bears: 3500, price: 6, investment: 7800, area: 400, leastArea: 10 },
    introduction: '带分枝的大苗，行距4米，机械能进园。第二年见果，第五年进入盛果期。',
    demand: '土层60厘米以上，连片10亩起，装滴灌。果径80毫米以上。',
  },
  {
    ...{ crop: '梨', title: '秋月梨新园', buyer: '莱阳梨乡合作社', opens: -14, closes: 50 },
    ...{ bears: 3000, price: 7, investment: 8000, area: 260, leastArea: 5 },
    introduction: '棚架栽培，全园套袋，9月上旬采收。合作社供苗，冬剪有师傅上门教。',
    demand: '周围2公里没有桧柏，免得染上锈病。单果350克以上。',
  },
  {
    ...{ crop: '桃', title: '蒙阴罐头黄桃', buyer: '临沂康发罐头', opens: -7, closes: 44 },
    ...{ bears: 2500, price: 4, investment: 4200, area: 700, leastArea: 5 },
    introduction: '金童系列品种，7月下旬到8月中旬分批采收。第四年进入盛果期，罐头厂离果园都在50公里以内。',
    demand: '八成熟采收，果肉不带红。采收前15天停止用药。',
  },
  {
    ...{ crop: '蓝莓', title: '基质袋栽蓝莓', buyer: '青岛蓝港果园', opens: -11, closes: 65 },
    ...{ bears: 1000, price: 30, investment: 16000, area: 50, leastArea: 2 },
    introduction: '不挑土，苗栽在酸性基质袋里，冷棚4月下旬成熟。第三年进入盛果期。',
    demand: '水的酸碱度要能调到5.5以下。果径15毫米以上，戴手套采收，果粉要在。',
  },
  {
    ...{ crop: '玫瑰', title: '平阴食用玫瑰', buyer: '平阴花语食品', opens: -4, closes: 58 },
    ...{ bears: 500, price: 14, investment: 2600, area: 350, leastArea: 3 },
    introduction: '栽一次能收十几年，第三年进入盛花期。4月底到5月底每天清晨采花蕾，上午就送到工厂。',
    demand: '家里有三个以上能起早采花的人。花期不用任何农药。',
  },
  {
    ...{ crop: '南瓜', title: '贝贝南瓜爬架栽培', buyer: '聊城田源蔬菜', opens: -2, closes: 52 },
    ...{ bears: 1500, price: 3.6, investment: 1700, area: 300, leastArea: 3 },
    introduction: '3月下旬移栽，6月中旬采收，耐放耐运。一株留4到5个瓜，个头匀，好卖。',
    demand: '单瓜300到500克，瓜柄木质化后采收，带柄1厘米。',
  },
]

/**
 * Each closed at least 30 days before the filling, so they count as past from the start, the
 * latest first: lettuce (-30) leads and cabbage (-138) comes last. The winter cucumbers are the
 * project that the demo user has joined. They are found by their title, so whoever changes it here
 * must change it in the filling as well. Cucumbers and apples also occur among the premium
 * projects, and as a picture belongs to the crop, both projects show the same one.
 */
const past: DemoProject[] = [
  {
    ...{ crop: '黄瓜', title: '越冬黄瓜保价', buyer: '寿光百川农产品', opens: -130, closes: -95 },
    ...{ bears: 12000, price: 3, investment: 15000, area: 100, leastArea: 1 },
    introduction: '10月上旬定植嫁接苗，11月中旬开始采收，一直收到来年5月。',
    demand: '日光温室，夜温不低于12℃。瓜条顺直，长30厘米左右。',
  },
  {
    ...{ crop: '大蒜', title: '金乡大蒜', buyer: '金乡恒泰蒜业', opens: -140, closes: -88 },
    ...{ bears: 1300, price: 5, investment: 3500, area: 900, leastArea: 5 },
    introduction: '10月上旬播种，来年5月下旬收获，蒜薹归种植户自己卖。',
    demand: '蒜头直径5.5厘米以上，晒干，剪去根须。',
  },
  {
    ...{ crop: '草莓', title: '温室草莓采摘园', buyer: '济南鲜到家超市', opens: -150, closes: -118 },
    ...{ bears: 2000, price: 24, investment: 22000, area: 40, leastArea: 1 },
    introduction: '9月上旬定植，12月上旬上市。超市收八成，两成留给采摘。',
    demand: '果重15克以上，九成红采收，放蜂授粉。',
  },
  {
    ...{ crop: '洋葱', title: '出口洋葱', buyer: '安丘绿源蔬菜', opens: -120, closes: -62 },
    ...{ bears: 5000, price: 1.3, investment: 2300, area: 400, leastArea: 5 },
    introduction: '11月上旬移栽，来年5月下旬收获，去皮后装网袋出口。',
    demand: '球径8厘米以上，不抽薹，不双心。',
  },
  {
    ...{ crop: '小麦', title: '强筋小麦订单', buyer: '德州金穗面粉', opens: -135, closes: -80 },
    ...{ bears: 560, price: 2.9, investment: 600, area: 3000, leastArea: 50 },
    introduction: '10月中旬播种，单收单储，每公斤比当天市价高一角。',
    demand: '连片50亩以上。后期少浇水，湿面筋32%以上。',
  },
  {
    ...{ crop: '菠菜', title: '越冬菠菜速冻订单', buyer: '青岛禾盛食品', opens: -110, closes: -70 },
    ...{ bears: 2000, price: 1.8, investment: 900, area: 500, leastArea: 10 },
    introduction: '10月中旬播种，来年3月中旬机械收获。',
    demand: '株高25到35厘米，叶片没有虫眼，不用除草剂。',
  },
  {
    ...{ crop: '大白菜', title: '秋季大白菜泡菜原料', buyer: '青岛禾盛食品', opens: -170, closes: -138 },
    ...{ bears: 5000, price: 0.7, investment: 1100, area: 600, leastArea: 10 },
    introduction: '8月中旬播种，11月上旬收获，叶球直接进腌制池。',
    demand: '单球2.5公斤以上，包心七成以上，没有干烧心。',
  },
  {
    ...{ crop: '白萝卜', title: '潍县萝卜精品箱', buyer: '潍坊悦蔬配送', opens: -165, closes: -128 },
    ...{ bears: 3500, price: 1.8, investment: 1800, area: 150, leastArea: 2 },
    introduction: '8月下旬播种，11月上旬收获，入窖半个月后更甜。',
    demand: '单个500克左右，青头占四分之三，不糠心。',
  },
  {
    ...{ crop: '花椰菜', title: '秋延后松花菜', buyer: '聊城田源蔬菜', opens: -160, closes: -125 },
    ...{ bears: 2200, price: 2.2, investment: 1600, area: 200, leastArea: 3 },
    introduction: '8月上旬移栽，10月下旬到11月中旬分批采收。',
    demand: '花球松散、洁白，用叶子盖过球。',
  },
  {
    ...{ crop: '苹果', title: '栖霞富士冬季认购', buyer: '栖霞红林果品', opens: -100, closes: -50 },
    ...{ bears: 3500, price: 6.4, investment: 6500, area: 500, leastArea: 5 },
    introduction: '现成的盛果期果园，冬剪起由认购的人管理，公司收果。',
    demand: '冬剪和清园在12月底前做完，全园套袋。',
  },
  {
    ...{ crop: '生菜', title: '温室生菜快餐订单', buyer: '济南鲜到家超市', opens: -75, closes: -30 },
    ...{ bears: 1800, price: 3.6, investment: 2100, area: 60, leastArea: 1 },
    introduction: '45天一茬，冬天收三茬，供应汉堡店。',
    demand: '单株300到400克，采收前10天不用药，洗净预冷。',
  },
  {
    ...{ crop: '辣椒', title: '秋延迟辣椒', buyer: '潍坊悦蔬配送', opens: -155, closes: -122 },
    ...{ bears: 3500, price: 3.2, investment: 3900, area: 180, leastArea: 2 },
    introduction: '7月下旬定植在拱棚里，元旦前活棵保鲜，赶春节前的好价。',
    demand: '果长20厘米以上，颜色一致，带柄采收。',
  },
]

/**
 * The order counts, as ids are given from 101 on: 101 to 107 for `open`, 108 to 119 for `premium`,
 * 120 to 131 for `past`. A record put in the middle moves the ids of all that follow. Without `as
 * const` the flag would be typed as boolean, which `DemoProject` doesn't accept.
 */
export const demoProjects = [...open, ...premium.map((project) => ({ ...project, isPremium: true as const })), ...past]
