import { sickPlant } from '../../../knowledge/pictures'
import { crates, field, greenhouse, inGreenhouse } from '../../../../pictures/landscapes'
import type { Article } from '../article'

/** What comes up from February to November: something of its own for each half of a month. */
export const throughTheYear: Article[] = [
  {
    name: 'spring-airing',
    channel: 'technical',
    title: '立春以后棚温升得快，放风口要跟上',
    on: '02-05',
    picture: greenhouse,
    text: `
外面还冷，晴天中午棚里却能冲到35℃。开春的棚，热伤比冻伤多。

- **看温度开口。** 果菜棚过了28℃就开顶风，先开一条缝，半小时后再加大。
- **下午早点关。** 降到22℃就合上，把热气留给夜里。
- **别撤保温被。** 倒春寒常到三月下旬，草苫、保温被晚上照盖。`,
  },
  {
    name: 'pruning-last-call',
    channel: 'technical',
    title: '果树没剪完的抓紧，芽一膨大就停剪',
    on: '02-18',
    picture: field('red-apple'),
    text: `
苹果、梨剪到三月初还来得及。芽膨大以后再剪，养分白白流掉，芽也容易碰落。

1. 时间不够，先疏大枝，再剪病枝、枯枝，小枝可以留到夏天。
2. 超过一元硬币大的伤口，当天抹愈合剂。
3. 剪下的枝条运出园外，别堆在地头，里面藏着病菌和虫卵。

葡萄要更早：剪口流水以前剪完。`,
  },
  {
    name: 'first-spraying',
    channel: 'technical',
    crop: '梨',
    title: '开春头一遍药，等芽鳞松动再喷',
    on: '03-03',
    picture: field('pear'),
    text: `
石硫合剂一遍能压住枝干上越冬的病菌和螨。喷早了芽还裹着，喷晚了会烧嫩叶。

- **看芽。** 芽鳞松动、还没露绿的三五天最好。
- **喷透。** 枝干、树杈、立柱都淋湿，不只喷树头。
- **护住自己。** 它碱性很强，戴手套、护目镜，不和别的药混用。

浓度照瓶身或袋子上的标签兑。`,
  },
  {
    name: 'late-frost',
    channel: 'technical',
    title: '果树开花怕晚霜，这几样先备在园里',
    on: '03-20',
    picture: field('cherry-blossom'),
    text: `
三月下旬到四月中旬，晴天无风的后半夜最容易下霜。花开时到零下2℃，花心就会冻黑。

- **提前浇水。** 霜前一两天浇一遍，地温散得慢。
- **备好熏烟堆。** 每亩五六堆，麦秸压湿锯末，出烟不起明火。
- **盯着预报。** 棚外温度计挂在树冠中部，降到1℃就点。

冻了也别急着砍工：晚开的花还能坐果，先停疏花，补一次人工授粉。`,
  },
  {
    name: 'april-shade',
    channel: 'technical',
    title: '四月的棚，先遮阳再放风',
    on: '04-03',
    picture: inGreenhouse('tomato'),
    text: `
清明以后太阳一天比一天硬，只靠放风，棚里还是烫，叶片打卷、果子发软。

1. 中午前后两三个小时拉上遮阳网，太阳一斜就收。
2. 上下风口都开，风口装好防虫网。
3. 浇水改到清早，一次少浇，隔天看土。

夜里稳定在15℃以上，保温被可以洗净晾干收起来。`,
  },
  {
    name: 'thinning',
    channel: 'technical',
    crop: '苹果',
    title: '疏花疏果别心软：留得少，才长得大',
    on: '04-18',
    picture: field('red-apple'),
    text: `
一个花序五六朵花，只要一朵能坐住就够。疏得越早，省下的养分越多。

- 花序分开时先疏花：隔20厘米左右留一个，只留中心花和一朵边花。
- 谢花后十天再定果：留果形端正、果柄粗、朝下长的。
- 有霜冻的年份，花少疏，果多定。`,
  },
  {
    name: 'spider-mites',
    channel: 'technical',
    title: '五月查红蜘蛛，先看树冠里面的叶',
    on: '05-04',
    picture: field('red-apple'),
    text: `
红蜘蛛先在内膛叶背上繁殖，等外面的叶子发黄，已经晚了。

每周查一次：挑五棵树，每棵看内膛五片叶的叶背。平均每叶不到三头，不用打药，让瓢虫和草蛉去吃；超过了，再按标签选一种杀螨剂，叶背喷到。

同一种药一年只用一次，下次换一类。`,
  },
  {
    name: 'cherry-rain',
    channel: 'technical',
    crop: '樱桃',
    title: '樱桃快熟时怕雨，水要浇匀',
    on: '05-17',
    picture: field('cherries'),
    text: `
裂果多半不是因为雨大，是因为前面太干。

- 果子转白以后，隔几天浇一次小水，别等旱了再猛浇。
- 有避雨棚的，下雨前拉好；没有的，雨停就摇树，把水抖掉。
- 熟一批采一批，熟透的别在树上过夜等雨。`,
  },
  {
    name: 'bagging',
    channel: 'technical',
    crop: '苹果',
    title: '苹果套袋：药液干透，避开正午',
    on: '06-02',
    picture: crates('red-apple'),
    text: `
袋里捂进一滴药水，就是一个斑。

1. 套袋前喷一遍杀菌剂，干透了再套，一周内套完。
2. 中途下雨，没套的重新喷。
3. 上午九点到十一点、下午三点以后套，正午的果面烫，容易日灼。
4. 袋子撑开，果悬在中间，袋口扎严，不夹叶子。`,
  },
  {
    name: 'drainage',
    channel: 'technical',
    title: '麦收一过就是雨季，先把沟通开',
    on: '06-16',
    picture: greenhouse,
    text: `
棚里进一次水，根两天就烂。趁没下雨做三件事：

- 棚前、园边的排水沟清到底，沟底朝一个方向低。
- 棚前脚垫高，压好棚膜，通风口留得能随时关上。
- 水泵试转一次，电线架高，别泡在水里。

果园里积水超过一天，就顺着行间挖小沟往外引。`,
  },
  {
    name: 'soil-heating',
    channel: 'technical',
    title: '伏天闷棚，把土里的病菌和线虫闷掉',
    on: '07-03',
    picture: greenhouse,
    text: `
拉秧以后到秋茬定植以前，正是一年里最热的时候，棚空着就是浪费。

1. 残株清出去，撒上粪肥，深翻一遍。
2. 浇透水，铺严地膜，再盖严棚膜。
3. 连着闷二十个晴天以上，阴雨天不算数。
4. 揭膜以后晾一周，再整地。

闷完补一次菌肥：好菌也闷掉了不少。`,
  },
  {
    name: 'after-storms',
    channel: 'technical',
    title: '暴雨过后，菜棚果园先做这几样',
    on: '07-18',
    picture: inGreenhouse('cucumber'),
    text: `
雨停以后的两天最要紧。

- **先排水。** 垄沟里的水当天抽干，根才喘得过气。
- **再通风。** 棚里湿透，上下风口全开，叶子先晾干。
- **松土扶苗。** 土皮发白时浅锄一遍，倒的扶起来，根露了就培土。
- **看叶背。** 霜霉病、疫病两三天就起，见到病叶先摘掉装袋。

太阳猛出来时盖上遮阳网，刚泡过的根供不上水。`,
  },
  {
    name: 'autumn-tomatoes',
    channel: 'technical',
    crop: '番茄',
    title: '秋番茄定植：傍晚栽，先防烟粉虱',
    on: '08-04',
    picture: inGreenhouse('tomato'),
    text: `
秋茬番茄败在黄化曲叶病上，它靠烟粉虱传，得了没有药治。

- 风口和门先装好60目防虫网，再往里搬苗。
- 每亩挂三十张黄板，栽苗当天就挂上。
- 买苗时看叶背，有白色小飞虫的不要。
- 傍晚栽，浇足水，中午盖几天遮阳网。

发现叶子卷黄、心叶变小的，整棵拔掉，装袋带走。`,
  },
  {
    name: 'grape-harvest',
    channel: 'technical',
    crop: '葡萄',
    title: '葡萄采收前半个月停水，糖才上得去',
    on: '08-18',
    picture: crates('grapes'),
    text: `
水催大果，也冲淡糖。

1. 采前半个月停水，雨前盖好避雨膜，排干行间的水。
2. 摘掉果穗下面两三片老叶，透风见光。
3. 每隔几天尝一串中间的果，糖度够了再采。
4. 清早露水干了采，捏着穗柄剪，别抹掉果粉。

打过药的，数够标签上的安全间隔期再采。`,
  },
  {
    name: 'strawberry-planting',
    channel: 'technical',
    crop: '草莓',
    title: '草莓苗九月上旬栽完，弓背朝沟',
    on: '09-02',
    picture: inGreenhouse('strawberry'),
    text: `
栽晚十天，头茬果就赶不上元旦。

- **选苗。** 根白、茎粗、四五片叶，老叶先摘掉。
- **深浅。** 深不埋心，浅不露根，这是死苗最多的地方。
- **方向。** 弓背朝垄沟，花和果都往这边伸，好采也好晒。
- **头一周。** 傍晚栽，盖遮阳网，早晚各浇一次小水。`,
  },
  {
    name: 'autumn-manure',
    channel: 'technical',
    title: '采完果就施基肥，早一个月顶半遍肥',
    on: '09-17',
    picture: field('pear'),
    text: `
秋天地还暖，断了的根十来天就长新的；等上冻再施，要到明年春天才用得上。

1. 用腐熟的粪肥，生粪会烧根招虫。
2. 在树冠外缘往里一点开沟，深40厘米，每年换一个方向。
3. 肥和土拌匀再填，施完浇一遍透水。

晚熟苹果还没采的，采完一周内施上。`,
  },
  {
    name: 'cover-check',
    channel: 'technical',
    title: '霜降以前，把棚膜和保温被过一遍',
    on: '10-04',
    picture: greenhouse,
    text: `
头一场寒潮来的那晚，才发现卷帘机不转，就晚了。趁天好先查：

- 棚膜有没有破洞，压膜绳紧不紧，旧膜透光差的换掉。
- 保温被晒干，接头重叠30厘米，破的补上。
- 卷帘机上下走一趟，听声音，给链条上油，限位试一次。
- 温度计换新电池，棚里挂一支，门口挂一支。

夜里降到8至10℃，就开始盖。`,
  },
  {
    name: 'apple-harvest',
    channel: 'technical',
    crop: '苹果',
    title: '苹果分三批采，最后一批最好卖',
    on: '10-18',
    picture: crates('red-apple'),
    text: `
同一棵树上，外面的果比里面早熟十来天。一次全采下来，一半是生的。

1. 先采树冠外围、上部着色好的。
2. 隔四五天采第二批，剩下的再等一周。
3. 戴手套，托住果往上一抬，剪平果柄，免得扎伤别的果。
4. 当天入库，别在太阳下堆过夜。

霜冻预报到零下2℃以前全部采完。`,
  },
  {
    name: 'winter-water',
    channel: 'technical',
    crop: '葡萄',
    title: '立冬以后：浇冻水、涂白、给葡萄培土',
    on: '11-06',
    picture: field('grapes'),
    text: `
果树冻死的少，旱死、抽干的多。

- **浇冻水。** 夜里上冻、白天化开的时候浇，一次浇透。
- **涂白。** 主干涂到80厘米高，树杈也抹到，防日灼和冻裂。
- **培土。** 葡萄根最怕冻，浇完水等地面干了，主干培土30厘米，再裹草帘。

落叶、病果、旧果袋一起清出园外，来年少打药。`,
  },
  {
    name: 'grey-mould-watch',
    channel: 'technical',
    crop: '番茄',
    title: '棚一捂严就起灰霉，十一月先控湿',
    on: '11-19',
    picture: sickPlant('番茄', '灰霉病'),
    text: `
叶子上有一层水珠过夜，灰霉病就来了。

1. 早晨揭开保温被，先放十几分钟风，把湿气排出去。
2. 浇水挑晴天上午，滴灌走膜下，阴天前不浇。
3. 开败的花、发黄的老叶随手摘掉，装袋带走。

见到灰毛的果，用袋子套住再摘，别让灰飞起来。`,
  },
]
