import type { DemoPost } from './demoPeople'
import { fruitQuestions } from './questions/fruit'
import { protectionQuestions } from './questions/protection'
import { soilQuestions } from './questions/soil'
import { vegetableQuestions } from './questions/vegetables'

/** What growers ask the experts. */
export const questions: DemoPost[] = [
  ...fruitQuestions,
  ...vegetableQuestions,
  ...protectionQuestions,
  ...soilQuestions,
  {
    id: 103,
    author: '张大勇',
    when: 6,
    crop: '番茄',
    expert: '周明远',
    likes: 1,
    text: '番茄下部叶子发黄，叶背有灰色的霉层，是叶霉病吗？现在坐果期，用什么药不影响采收？',
    pictures: ['sick/番茄叶霉病', 'indoors/tomato'],
    comments: [['孙老根', '先把下部老叶打掉，通通风']],
  },
  {
    id: 105,
    author: '王建国',
    when: 24 * 12,
    crop: '番茄',
    expert: '周明远',
    text: '番茄第二穗果有几个果顶发黑、凹下去，摸着是硬的。前阵子连阴天，是病还是缺肥？要不要打药？',
    pictures: ['sick/番茄缺钙（脐腐病）', 'indoors/tomato'],
    comments: [
      [
        '周明远',
        '果顶发黑、凹陷、发硬，是缺钙引起的脐腐病，不传染，不用打杀菌剂。摘掉病果，浇水要匀，不要忽干忽湿；叶面喷 0.3% 硝酸钙，7 天一次，连喷 2 到 3 次，这段时间少施铵态氮肥。',
      ],
    ],
  },
  {
    author: '马德福',
    when: [1, 8],
    crop: '生姜',
    expert: '吴秋霞',
    text: '姜井里有几筐姜皮上长了白毛，切开里面还是好的。是温度不对还是太湿？要不要全倒出来？',
    pictures: ['goods/ginger-root'],
  },
  {
    author: '张大勇',
    when: [2, 11],
    crop: '番茄',
    expert: '周明远',
    likes: 4,
    text: '连着阴了三天，今天一放晴，番茄叶子全打蔫了。保温被该一下全拉开，还是盖回去？',
    pictures: ['indoors/tomato'],
    comments: [
      [
        '周明远',
        '别一下全拉开。地温低，根吸不上水，叶子见了强光就蒸干。先拉一半，叶子发蔫就放下来，往叶面喷些清水，过一阵再拉，让它慢慢见光，两三天能缓过来。浇水等地温上来再说。',
      ],
      ['王建国', '去年我家也是这么救回来的，管用'],
    ],
  },
  {
    author: '赵玉梅',
    when: [4, 10],
    crop: '黄瓜',
    expert: '秦立峰',
    likes: 3,
    text: '黄瓜叶面有多角形的黄斑，早上看叶背一层灰黑霉。昨天才三五棵，今天半个棚都有了，怎么办？',
    pictures: ['sick/黄瓜霜霉病', 'indoors/cucumber'],
    comments: [
      [
        '秦立峰',
        '是霜霉病，传得快，今天就要动手。先摘病叶装袋带出棚，再把瓜采净，每次打药后等 3 天再采；用 687.5克/升氟菌·霜霉威悬浮剂，一亩 60 到 75 毫升，叶背喷到，过七天换 100克/升氰霜唑悬浮剂再喷一遍。下午放风降湿，浇水改在晴天上午。',
      ],
      ['赵玉梅', '药已经兑好了，这就去喷，多谢秦老师'],
    ],
  },
  {
    author: '王海霞',
    when: [6, 15],
    crop: '苹果',
    expert: '郑启明',
    likes: 2,
    text: '冬剪时看见三棵老树主干上有红褐色的软斑，按下去流水，一股酒糟味。现在就刮，还是等开春？',
    pictures: ['sick/苹果腐烂病'],
    comments: [
      [
        '郑启明',
        '是腐烂病，现在就刮，别拖。刮到好皮外 1 厘米，边缘切齐，抹 1.6%噻霉酮涂抹剂；刮下的树皮收起来带走。二三月是发病高峰，到时全园再查一遍。',
      ],
    ],
  },
  {
    author: '李秀兰',
    when: [7, 9],
    crop: '草莓',
    expert: '范晓梅',
    likes: 5,
    text: '草莓叶子往上卷，叶背有一层白粉，个别果面也有了。棚里放着蜜蜂，能打药吗？',
    pictures: ['sick/草莓白粉病', 'outdoors/honeybee'],
    comments: [
      [
        '范晓梅',
        '是白粉病。先摘病叶病果。打药后等 7 天再采，开园的日子要往后排。傍晚蜂回巢后关上巢门，把蜂箱搬出去再打药：4%四氟醚唑水乳剂，一亩 50 到 83 毫升，三天后再搬回来。',
      ],
      ['李秀兰', '明白了，今晚就搬'],
    ],
  },
  {
    author: '张大勇',
    when: [9, 16],
    crop: '番茄',
    expert: '周明远',
    likes: 2,
    text: '番茄着色不匀，果肩发绿发硬，切开里面有一圈黑筋。品种是普罗旺斯，这是什么毛病？',
    pictures: ['sick/番茄果实着色不匀'],
    comments: [
      [
        '周明远',
        '是筋腐果，不传染，不用打药。这阵子光照弱、夜里凉，氮肥又多，钾供不上。停了尿素，一亩冲施硫酸钾 5 公斤，棚膜擦净，早拉保温被多见光，后面的果会好起来。',
      ],
    ],
  },
  {
    author: '张大勇',
    when: [15, 10],
    crop: '番茄',
    expert: '范晓梅',
    likes: 3,
    text: '棚里的小白蛾越来越多，黄板挂满了也赶不净，叶子上发黏。番茄正坐果，用什么药稳妥？',
    pictures: ['sick/番茄烟粉虱'],
    comments: [
      [
        '范晓梅',
        '是烟粉虱，它还传黄化曲叶病毒，不能放着。风口和门口装 60 目防虫网。棚里放着熊蜂的不打药，放丽蚜小蜂，每株 3 到 5 头。没放蜂的，打药后等 7 天再采：清早虫子不爱飞的时候，用 22.4%螺虫乙酯悬浮剂喷叶背，一亩 20 到 30 毫升。',
      ],
    ],
  },
  {
    author: '张大勇',
    when: [21, 9],
    crop: '番茄',
    expert: '高振国',
    likes: 2,
    text: '东头棚拔了秧，根上一串串小疙瘩。下一茬还想种番茄，现在能做点什么？',
    pictures: ['indoors/seedling', 'outdoors/worm'],
    comments: [
      [
        '高振国',
        '是根结线虫。把病根拣干净带出棚，别翻进地里。冬天闷棚温度不够，这一茬先选抗线虫的品种或嫁接苗；到七月休棚时再灌水闷棚二十天以上，效果最好。',
      ],
      ['孙老根', '换一茬葱蒜也能压一压'],
    ],
  },
  {
    author: '张大勇',
    when: [28, 15],
    crop: '番茄',
    expert: '周明远',
    likes: 1,
    text: '番茄第一穗花落了一半，夜里棚温只有 8 度。是温度的事，还是点花没点好？',
    pictures: ['indoors/tomato'],
    comments: [
      [
        '周明远',
        '主要是温度。夜里低于 10 度，花粉长不好，点了也难坐住。下午早放保温被，棚里加一层膜，夜里保住 12 度以上。点花在上午，一朵花只点一次。',
      ],
    ],
  },
  {
    author: '张大勇',
    when: [35, 14],
    crop: '番茄',
    expert: '吴秋霞',
    likes: 4,
    text: '地膜揭开，土面上一层白霜，湿的地方发红，番茄苗就是不长。是地碱了吗？',
    pictures: ['sick/番茄土壤盐渍化', 'fields/seedling'],
    comments: [
      [
        '吴秋霞',
        '不是碱，是化肥和鸡粪用多了，盐分积在表土。先抓把土测电导率，超过每厘米 1.5 毫西门子就伤根。这一茬少量多次滴清水，停几次肥；夏天休棚时灌水洗盐，再种一茬甜玉米割走。',
      ],
      ['张大勇', '测了，2.1，这就停肥'],
    ],
  },
]
