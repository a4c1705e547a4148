/** The experts of the demo data, as they present themselves to farmers. */
export const advisers = [
  {
    ...{
      id: 101,
      userId: 100021,
      name: '周明远',
      headPicture: '/zhou-mingyuan.png',
      farmAddress: '山东省潍坊市寿光市',
    },
    ...{ field: '2', specialty: '越冬番茄、黄瓜', crops: '番茄、黄瓜、草莓' },
    introduction:
      '在寿光的日光温室里跑了二十六年，育苗、点花、落蔓样样亲手干过。看棚先看根和叶背，再问这几天的温度和浇水。能靠放风、控水解决的，不让您多打一遍药。',
  },
  {
    ...{ id: 102, userId: 100022, name: '吴秋霞', headPicture: '/wu-qiuxia.png', farmAddress: '山东省潍坊市安丘市' },
    ...{ field: '4', specialty: '测土配方与盐碱改良', crops: '番茄、生姜、苹果' },
    introduction:
      '测了二十多年的土，见过的棚十个有七个是肥多了，不是肥少了。提问时请写上种了几年、底肥和追肥各用多少，附一张土面和一张根的照片，答得更准。',
  },
  {
    ...{ id: 103, userId: 100023, name: '郑启明', headPicture: '/zheng-qiming.png', farmAddress: '山东省烟台市栖霞市' },
    ...{ field: '1', specialty: '苹果、梨整形修剪', crops: '苹果、梨' },
    introduction:
      '从小在栖霞的果园里长大，剪了三十五年树。老园改造、腐烂病刮治、花期防冻都可以问。拍照时请退后几步，把整棵树拍进来，再补一张病处的近照。',
  },
  {
    ...{ id: 104, userId: 100024, name: '田慧敏', headPicture: '/tian-huimin.png', farmAddress: '山东省烟台市福山区' },
    ...{ field: '1', specialty: '大棚樱桃促早栽培', crops: '樱桃、桃' },
    introduction:
      '专门琢磨大棚樱桃什么时候升温、花期怎么控温。这两件事做对了，坐果就成了一大半。请告诉我品种、哪天盖的棚、棚里现在白天夜里各多少度。',
  },
  {
    ...{
      id: 105,
      userId: 100025,
      name: '吕长青',
      headPicture: '/lyu-changqing.png',
      farmAddress: '山东省青岛市平度市',
    },
    ...{ field: '1', specialty: '葡萄冬剪与水肥', crops: '葡萄、桃、枣' },
    introduction:
      '自家有十二亩葡萄，自己剪、自己打药、自己卖。说的都是试过的办法，哪样花钱、哪样费工，也会跟您讲明白。',
  },
  {
    ...{ id: 106, userId: 100026, name: '丁国华', headPicture: '/ding-guohua.png', farmAddress: '山东省聊城市莘县' },
    ...{ field: '2', specialty: '育苗与辣椒、茄子栽培', crops: '辣椒、茄子、甜椒' },
    introduction:
      '管过八年集约化育苗场，一年出苗两千多万株。苗徒长、烂根、嫁接不活，拍一张苗、拍一张根，再说说苗床夜里多少度，大多能找到原因。',
  },
  {
    ...{ id: 107, userId: 100027, name: '何玉兰', headPicture: '/he-yulan.png', farmAddress: '山东省潍坊市昌乐县' },
    ...{ field: '2', specialty: '草莓与早春西瓜、甜瓜', crops: '草莓、西瓜、甜瓜' },
    introduction:
      '草莓从育苗到拉秧，西瓜从嫁接到上市，一年两茬接着转。最看重口感：水怎么控、果留几个、哪天摘，常常比多施一袋肥管用。',
  },
  {
    ...{ id: 108, userId: 100028, name: '秦立峰', headPicture: '/qin-lifeng.png', farmAddress: '山东省潍坊市寿光市' },
    ...{ field: '3', specialty: '真菌、细菌病害诊断', crops: '番茄、黄瓜、辣椒、西葫芦' },
    introduction:
      '每天在显微镜下看几十份病叶。请拍清楚叶子的正面和背面，早上带露水时拍最好认。拿不准的我会直说，请您寄样来看，不让您凭猜打药。',
  },
  {
    ...{ id: 109, userId: 100029, name: '范晓梅', headPicture: '/fan-xiaomei.png', farmAddress: '山东省济南市章丘区' },
    ...{ field: '3', specialty: '小虫子与天敌、熊蜂', crops: '草莓、番茄、黄瓜' },
    introduction:
      '蓟马、粉虱、红蜘蛛，个头小、繁得快，光靠打药越打越抗。我教您先数虫、再放天敌，该用药时也讲清楚怎么不伤蜜蜂。',
  },
  {
    ...{ id: 110, userId: 100030, name: '高振国', headPicture: '/gao-zhenguo.png', farmAddress: '山东省临沂市兰陵县' },
    ...{ field: '3', specialty: '线虫、死棵与安全用药', crops: '黄瓜、西瓜、大蒜、生姜' },
    introduction:
      '死棵问题十有八九在根上，先把病株连土挖出来看。用药只讲登记过的：浓度、间隔期、能不能混用，一样一样说清楚。',
  },
  {
    ...{ id: 111, userId: 100032, name: '石文涛', headPicture: '/shi-wentao.png', farmAddress: '山东省德州市临邑县' },
    ...{ field: '4', specialty: '滴灌与水肥一体化', crops: '番茄、黄瓜、葡萄' },
    introduction:
      '装过三百多座棚的滴灌，也拆过不少堵死的。水泵、过滤器、施肥罐怎么配，冬天一次滴多少水，报上面积和土质，我给您算。',
  },
  {
    ...{ id: 112, userId: 100033, name: '孟庆兰', headPicture: '/meng-qinglan.png', farmAddress: '山东省济宁市金乡县' },
    ...{ field: '4', specialty: '有机肥腐熟与重茬地', crops: '大蒜、草莓、辣椒' },
    introduction:
      '种了一辈子地，也教了一辈子堆肥。粪肥没腐熟就下地，烧根、招虫、熏苗，每年冬天都有人吃这个亏。施肥前来问一句，不花冤枉钱。',
  },
]
