import type { DemoPost } from './demoPeople'

/** What growers tell each other in winter, from the newest on. */
export const circlePosts: DemoPost[] = [
  {
    ...{ id: 101, author: '李秀兰', when: 3, likes: 3 },
    text: '今天头茬草莓开园，个头匀，甜度测了 12 度。周末来棚里摘的乡亲，记得早上来，露水下去最好吃。',
    pictures: ['indoors/strawberry', 'fields/strawberry', 'outdoors/basket', 'outdoors/greenhouse'],
    comments: [
      ['赵玉梅', '给我留两筐，周六过去'],
      ['王建国', '这个品种是红颜吧？看着真喜人'],
    ],
  },
  {
    ...{ id: 102, author: '孙老根', when: 20, likes: 2 },
    text: '夜里零下 5 度，苗床上加了一层小拱棚，早上看苗都精神。大家也留意天气。',
  },
  {
    ...{ id: 106, author: '王建国', when: 27 },
    text: '番茄今天整枝打杈，第一穗果开始转色，过两天就能开园了。',
    pictures: ['indoors/tomato'],
    comments: [['赵玉梅', '开园了给我留两箱，孩子就爱吃沙瓤的']],
  },
  {
    ...{ author: '李秀兰', when: [1, 17], likes: 6 },
    text: '明天开园，筐子和小盒都刷干净了。想带孩子来摘的，我备了小剪刀，教孩子剪果柄，别硬拽，拽伤了后面的花就不结了。',
    pictures: ['outdoors/basket', 'indoors/strawberry'],
    comments: [
      ['赵玉梅', '我家俩孩子都去，给留个靠门口的垄'],
      ['王建国', '恭喜开园！明天我也去尝尝'],
    ],
  },
  {
    ...{ author: '赵玉梅', when: [2, 19], likes: 5 },
    text: '合作社后天下午两点在村委会讲水肥一体化，老师带着测盐分的仪器来。谁家地里返白霜的，抓一把土带去，当场就能测。',
    comments: [
      ['张大勇', '我带两把，东头棚和西头棚的'],
      ['孙老根', '上回讲得实在，都去听听'],
    ],
  },
  {
    ...{ author: '王海霞', when: [2, 10], likes: 4 },
    text: '冷库里的富士开始往外走了，年前这一拨最忙，分拣线上还缺四个人。谁家地里没活，来帮十天，管两顿饭，当天结账。',
    pictures: ['goods/red-apple', 'outdoors/delivery-truck'],
    comments: [['宋丽娜', '我俩表妹闲着，明天让她们给你打电话']],
  },
  {
    ...{ author: '孙老根', when: [3, 7], likes: 8 },
    text: '昨晚下了一指厚的雪，天没亮就起来扫棚。人站在后墙上往下推，别踩膜；推下来的雪从棚前清走，不然化了水往棚里渗，前脚那两行最先受冻。',
    pictures: ['outdoors/snowflake', 'outdoors/greenhouse', 'outdoors/broom'],
    comments: [
      ['李秀兰', '多亏您早上在群里喊一声，我也赶紧扫了'],
      ['徐志刚', '莘县也下了，比你们那厚'],
      ['张大勇', '保温被湿了的，中午一定拉起来晒晒'],
    ],
  },
  {
    ...{ author: '陈桂英', when: [3, 16], likes: 3 },
    text: '西瓜苗今天嫁接了两千棵，葫芦砧木，插接。头三天最要紧：小拱棚盖严，白天 26 到 28 度，见不得强光，叶子上要一直有水珠。',
    pictures: ['outdoors/seedling', 'indoors/watermelon'],
    comments: [['孙老根', '两千棵一天干完，手真快']],
  },
  {
    ...{ author: '李秀兰', when: [4, 9], likes: 5 },
    text: '头一批果开始转红，果肩还有点白，再等三四天。白天棚温 25 度上下，夜里 6 度，长得慢，可是甜。',
    pictures: ['indoors/strawberry'],
  },
  {
    ...{ author: '刘长河', when: [4, 11], likes: 2 },
    text: '这两天风大，蒜地里的地膜揭了好几处。今天一家三口下地压土，裸着的蒜苗叶尖已经发白了。大家有空也去地里转一圈。',
    pictures: ['fields/garlic'],
  },
  {
    ...{ author: '张大勇', when: [6, 18], likes: 4 },
    text: '番茄棚里挂了二氧化碳吊袋，一亩 20 袋，挂在植株上头半米。见光才出气，阴天不用管。上回挂了，第三穗果明显匀称。',
    pictures: ['indoors/tomato', 'indoors/greenhouse'],
    comments: [
      ['王建国', '一袋能顶几天？'],
      ['张大勇', '说是一个月，天冷放得慢，能到四十天'],
    ],
  },
  {
    ...{ author: '赵玉梅', when: [7, 12], likes: 3 },
    text: '落黄瓜蔓，弯着腰干了一上午。落到离地一米五，每棵留十五六片好叶。上午别落，茎脆，一折就断；等过了晌午，茎软了再动手。',
    pictures: ['indoors/cucumber', 'goods/cucumber'],
  },
  {
    ...{ author: '李秀兰', when: [8, 10], likes: 4 },
    text: '摘了一天老叶和病叶，每棵留七八片好叶。摘下来的装袋带出棚外埋了，别图省事扔在走道上，灰霉就是这么来的。',
    pictures: ['indoors/strawberry', 'outdoors/wastebasket'],
    comments: [['陈桂英', '说得对，我家去年就吃了这个亏']],
  },
  {
    ...{ author: '徐志刚', when: [8, 8], likes: 3 },
    text: '香菇出第二潮了，一天摘两遍。菌盖边还卷着就得摘，等开了伞，价钱掉一半。',
    pictures: ['goods/brown-mushroom', 'indoors/brown-mushroom', 'outdoors/basket'],
  },
  {
    ...{ author: '孙老根', when: [10, 14], likes: 6 },
    text: '萝卜窖扒开了，潍县萝卜一个没坏，切开翠绿。去年土盖薄了冻了半窖，今年盖了两拃厚，上面又压一层玉米秸。',
    pictures: ['goods/white-radish'],
    comments: [['赵玉梅', '明天去您家拿几个，孩子就爱生吃']],
  },
  {
    ...{ author: '王海霞', when: [11, 9], likes: 5 },
    text: '冬剪开工。老树先去大枝，树心里透进光了，腐烂病也少。剪口当天就抹药，剪完一棵病树，剪子用酒精擦一遍再剪下一棵。',
    pictures: ['fields/red-apple', 'outdoors/scissors'],
  },
  {
    ...{ author: '李秀兰', when: [13, 16], likes: 3 },
    text: '寒潮要来，今天在棚里又拉了一层膜，后墙根放了两排装满水的桶。白天晒热，夜里放热，比光盖被子能高一两度。',
    pictures: ['indoors/strawberry', 'outdoors/bucket'],
    comments: [
      ['孙老根', '水桶刷成黑的，更吸热'],
      ['李秀兰', '好主意，明天就刷'],
    ],
  },
  {
    ...{ author: '马德福', when: [14, 10], likes: 7 },
    text: '姜井里量了温度，13 度，正好。低了 11 度要烂，高了 15 度就发芽。下井前先敞口通风，再放盏油灯下去，灯灭了千万别下人。',
    pictures: ['goods/ginger-root'],
    comments: [['刘长河', '这句话要紧，我们那出过事']],
  },
  {
    ...{ author: '李秀兰', when: [19, 11], likes: 2 },
    text: '草莓疏果，一个花序留七八个，小的、歪的都去掉。看着心疼，可剩下的个头匀，卖价高，后面的花序也不歇。',
    pictures: ['indoors/strawberry'],
  },
  {
    ...{ author: '刘长河', when: [24, 15], likes: 4 },
    text: '大蒜的越冬水浇完了。趁着夜里上冻、白天能化的时候浇，浇透不积水。再晚几天地封住了，水渗不下去，反倒伤根。',
    pictures: ['fields/garlic', 'outdoors/droplet'],
  },
  {
    ...{ author: '李秀兰', when: [27, 9], likes: 3 },
    text: '果子有指头肚大了，今天滴了一遍高钾肥，一亩 4 公斤，兑水滴了四十分钟。少量多次，别一回喂饱。',
    pictures: ['indoors/strawberry', 'outdoors/droplet'],
  },
  {
    ...{ author: '宋丽娜', when: [39, 16], likes: 5 },
    text: '葡萄下架埋土，全家齐上阵。枝蔓捆好，底下垫土，上面盖三十公分，拍实不留缝。老话说得好：埋得严，来年甜。',
    pictures: ['fields/grapes', 'outdoors/tractor'],
    comments: [['王海霞', '你们那还埋土呀，我们靠海这边盖层草就行']],
  },
  {
    ...{ author: '李秀兰', when: [41, 10], likes: 9 },
    text: '蜜蜂今天总算出巢了。前两天阴，棚里只有 11 度，它们一只也不动。上午把棚温提到 20 度，花上全是嗡嗡声。放了蜂就别打杀虫药，非打不可，先把蜂箱搬出去。',
    pictures: ['outdoors/honeybee', 'indoors/strawberry', 'indoors/blossom', 'outdoors/greenhouse', 'outdoors/sun'],
    comments: [
      ['陈桂英', '一亩地放几箱？'],
      ['李秀兰', '一箱就够，八千只左右'],
    ],
  },
]
