import type { DemoPost } from './demoPeople'

/** Stored under ground, or picked in the morning. */
const atSuns = { cargoType: '现货供应', shipsFrom: '寿光市文家街道', logistics: '自提，镇上可送' } as const

/** What growers sell and look for, from the newest on. Wholesale prices of a winter in 寿光. */
export const offerPosts: DemoPost[] = [
  {
    ...{ id: 107, author: '王建国', when: [1, 18], crop: '番茄', likes: 3 },
    text: '大棚番茄 3000 斤，后天开园，八成熟采收，单果 4 两左右，3.2 元一斤，可以来棚里看货。',
    pictures: ['goods/tomato', 'indoors/tomato'],
    offer: {
      ...{ name: '普罗旺斯番茄', cargoType: '现货供应', price: 3.2, jin: [100, 3000], days: [1, 12] },
      ...{ shipsFrom: '寿光市孙家集街道', logistics: '自提，百斤以上送到寿光市区', phone: '05365268800' },
    },
    comments: [['赵玉梅', '我妹妹的饭店要 200 斤，开园那天去您棚里拉']],
  },
  {
    ...{ id: 104, author: '赵玉梅', when: [1, 9], crop: '黄瓜', likes: 2 },
    text: '自家黄瓜 2000 斤，今早采的，顶花带刺，可以送到镇上批发点。',
    pictures: ['goods/cucumber', 'indoors/cucumber'],
    offer: {
      ...{ name: '津优35号黄瓜', cargoType: '现货供应', price: 3, jin: [50, 2000], days: [-1, 6] },
      ...{ shipsFrom: '寿光市孙家集街道', logistics: '送到镇上批发点' },
    },
  },
  {
    ...{ author: '李秀兰', when: [1, 16], crop: '草莓', likes: 6 },
    text: '红颜草莓，头茬果，甜度 12 度，没打过膨大剂。两斤一盒，盒里垫海绵，送人也体面。来棚里自己摘，每斤便宜 2 元。',
    pictures: ['goods/strawberry', 'indoors/strawberry'],
    offer: {
      ...{ name: '红颜草莓', cargoType: '现货供应', price: 22, jin: [2, 300], days: [0, 20] },
      ...{ shipsFrom: '寿光市洛城街道', logistics: '自提，或冷链快递' },
    },
    comments: [['宋丽娜', '给我留五盒，周日开车过去']],
  },
  {
    ...{ author: '孙老根', when: [2, 9], crop: '白萝卜', likes: 5 },
    text: '窖藏潍县萝卜，翠绿脆甜，一斤左右一个，切开不糠。生吃、炖肉都行。',
    pictures: ['goods/white-radish', 'fields/white-radish'],
    offer: { ...atSuns, name: '潍县萝卜', price: 1.2, jin: [50, 3000], days: [-2, 40] },
  },
  {
    ...{ author: '徐志刚', when: [2, 7], crop: '香菇', likes: 2 },
    text: '鲜香菇，当天摘当天发，菌盖厚，柄短，一级菇。饭店、超市长期要货的，价钱好说。',
    pictures: ['goods/brown-mushroom'],
    offer: {
      ...{ name: '莘县鲜香菇', cargoType: '现货供应', price: 4.5, jin: [20, 800], days: [-2, 25] },
      ...{ shipsFrom: '聊城市莘县燕塔街道', logistics: '冷链物流，次日到' },
    },
  },
  {
    ...{ author: '张大勇', when: [3, 8], crop: '番茄', likes: 1 },
    text: '粉果番茄，硬度好，耐运输，装筐前挑过一遍，没有筋腐果。整车走可以再谈。',
    pictures: ['goods/tomato', 'indoors/tomato', 'outdoors/delivery-truck'],
    offer: {
      ...{ name: '硬粉番茄', cargoType: '现货供应', price: 3, jin: [500, 6000], days: [-3, 15] },
      ...{ shipsFrom: '寿光市稻田镇', logistics: '整车物流，可代叫车' },
    },
  },
  {
    ...{ author: '王海霞', when: [4, 10], crop: '苹果', likes: 4 },
    text: '栖霞红富士，80 毫米以上，套袋果，冷库直发。糖心果单独挑出来，一箱 10 斤，年前走亲戚正合适。',
    pictures: ['goods/red-apple', 'fields/red-apple'],
    offer: {
      ...{ name: '栖霞红富士', cargoType: '现货供应', price: 4.2, jin: [10, 20000], days: [-4, 60] },
      ...{ shipsFrom: '烟台市栖霞市观里镇', logistics: '快递或整车物流' },
    },
    comments: [['马德福', '发三箱到安丘，多少运费？']],
  },
  {
    ...{ author: '刘长河', when: [5, 10], crop: '大蒜', likes: 2 },
    text: '金乡干蒜，5.5 到 6 公分，皮白瓣齐，冷库存着，没发芽。要多少现挑多少。',
    pictures: ['goods/garlic'],
    offer: {
      ...{ name: '金乡大蒜', cargoType: '现货供应', price: 3.8, jin: [100, 30000], days: [-5, 80] },
      ...{ shipsFrom: '济宁市金乡县鸡黍镇', logistics: '整车或零担物流' },
    },
  },
  {
    ...{ author: '孙老根', when: [6, 10], crop: '大白菜', likes: 2 },
    text: '窖藏大白菜，包得实，一棵六七斤，外帮已经扒净。腌酸菜、包饺子都好。',
    pictures: ['goods/chinese-cabbage'],
    offer: { ...atSuns, name: '窖藏大白菜', price: 0.5, jin: [200, 8000], days: [-6, 35] },
  },
  {
    ...{ author: '陈桂英', when: [7, 15], crop: '西瓜', likes: 3 },
    text: '头茬大棚西瓜接受预订，嫁接苗已经育上，五一前后上市。订金一成，少一斤补一斤，不甜不收钱。',
    pictures: ['goods/watermelon', 'outdoors/seedling'],
    offer: {
      ...{ name: '昌乐大棚西瓜', cargoType: '预售订购', price: 3, jin: [500, 20000], days: [115, 140] },
      ...{ shipsFrom: '潍坊市昌乐县宝都街道', logistics: '地头装车' },
    },
  },
  {
    ...{ author: '马德福', when: [8, 9], crop: '生姜', likes: 1 },
    text: '安丘大姜，姜井里存的，块大皮黄，没泡水没熏硫。饭店用洗好的，冷库存货用带泥的，两种都有。',
    pictures: ['goods/ginger-root'],
    offer: {
      ...{ name: '安丘大姜', cargoType: '现货供应', price: 3.5, jin: [50, 10000], days: [-8, 50] },
      ...{ shipsFrom: '潍坊市安丘市景芝镇', logistics: '零担物流' },
    },
  },
  {
    ...{ author: '宋丽娜', when: [9, 14], crop: '葡萄', likes: 3 },
    text: '大泽山玫瑰香，冷库最后一批，梗还是绿的，香味足。卖完就等八月了。',
    pictures: ['goods/grapes'],
    offer: {
      ...{ name: '大泽山玫瑰香', cargoType: '现货供应', price: 6.5, jin: [10, 1500], days: [-9, 10] },
      ...{ shipsFrom: '青岛市平度市大泽山镇', logistics: '冷链快递' },
    },
  },
  {
    ...{ author: '孙老根', when: [10, 9], crop: '胡萝卜', likes: 1 },
    text: '沙地胡萝卜，芯细，甜，直溜不开叉。带泥存着，耐放。',
    pictures: ['goods/carrot'],
    offer: { ...atSuns, name: '沙地胡萝卜', price: 0.9, jin: [100, 4000], days: [-10, 30] },
  },
  {
    ...{ author: '孙老根', when: [13, 8], crop: '菠菜', likes: 2 },
    text: '露地越冬菠菜，叶厚根红，霜打过的，甜。早上刨，不过夜。',
    pictures: ['goods/spinach', 'fields/spinach'],
    offer: { ...atSuns, name: '霜打菠菜', price: 2, jin: [20, 600], days: [-13, 15] },
  },
  {
    ...{ author: '王海霞', when: [16, 9], crop: '苹果', likes: 1 },
    text: '老树国光，酸甜口，小时候的味道。个头不大，一斤四五个，存到清明也不面。',
    pictures: ['goods/red-apple'],
    offer: {
      ...{ name: '老树国光苹果', cargoType: '现货供应', price: 3, jin: [10, 5000], days: [-16, 70] },
      ...{ shipsFrom: '烟台市栖霞市观里镇', logistics: '快递或整车物流' },
    },
  },
  {
    ...{ author: '孙老根', when: [17, 15], crop: '辣椒', likes: 1 },
    text: '小棚螺丝椒，皮薄，辣里带甜。一天能摘百十斤，想长期要的提前说一声。',
    pictures: ['goods/hot-pepper', 'indoors/hot-pepper'],
    offer: { ...atSuns, name: '螺丝椒', price: 3.6, jin: [20, 900], days: [-17, 20] },
  },
  {
    ...{ author: '孙老根', when: [23, 11], crop: '红薯', likes: 4 },
    text: '烟薯25，窖里放了两个月，烤出来流糖。三两到半斤一个，烤着正好。',
    pictures: ['goods/roasted-sweet-potato'],
    offer: { ...atSuns, name: '烟薯25', price: 1.6, jin: [50, 5000], days: [-23, 45] },
  },
  {
    ...{ author: '孙老根', when: [30, 16], crop: '玉米', likes: 0 },
    text: '想收两吨晒干的玉米秸，铺在苗床上保温。捆好的优先，我自己开车去拉。',
    pictures: ['fields/ear-of-corn'],
    offer: {
      ...{ ...atSuns, name: '干玉米秸', cargoType: '求购信息', price: 0.2, jin: [500, 4000], days: [-30, 10] },
      logistics: '上门拉货',
    },
  },
]
