/*
 * Holds the cards that point to longer articles and picks those that suit a month. Some are
 * written out here; the others are made from throughTheYear, using the article's title and the
 * first paragraph of its text, up to the first blank line. The day an article comes out gives its
 * card a single month, so "02-05" becomes "2-2". For this, each article in throughTheYear needs
 * both a day and a picture, though the Article type leaves them optional.
 */
import type { Drawing } from '../../pictures/drawings'
import { field, greenhouse, inGreenhouse } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { isInMonths } from '../standards/months'
import { throughTheYear } from './articles/techniques/months'

/** A card says in half a minute what an article explains. */
interface Card {
  /**
   * Shown as the card's title. Cards made from the articles of the months take the article's title
   * here.
   */
  name: string
  classify: string
  picture: Drawing
  /** Markdown. */
  text: string
  /** The name of the article that says more. */
  article: string
  /** The months in which it is of use, such as "11-2"; any will do without them. */
  months?: string
}

/**
 * A range may cross the turn of the year, as "11-2" does, or cover one month, as "1-1" does. Cards
 * without months, such as the one on insurance, suit the whole year.
 */
const cards: Card[] = [
  {
    name: '积雪到10厘米，棚就该清了',
    classify: '防灾',
    picture: greenhouse,
    article: 'snow',
    months: '11-2',
    text: `
雪压塌大棚，多半不是雪太大，而是清得太晚。今晚有雪的话，天黑前做三件事：

- 保温被外面盖一层旧棚膜，雪好往下刮。
- 卷帘机别停在中间，要么全放下，要么全卷起。
- 跨度大的老棚，先在棚里加几根立柱。`,
  },
  {
    name: '番茄灰霉病，从残花上开始',
    classify: '病虫害',
    picture: sickPlant('番茄', '灰霉病'),
    article: 'grey-mould',
    months: '12-4',
    text: `
灰霉病菌先长在开败的花瓣上，再往果蒂里烂。果子长到核桃大时，把残花轻轻摘掉，装袋带出棚外，比打药管用。

早晨揭苫后放风半小时，把一夜的湿气排出去。阴天前不要浇水。`,
  },
  {
    name: '明年换什么草莓苗',
    classify: '新品种',
    picture: inGreenhouse('strawberry'),
    article: 'strawberry-varieties',
    months: '1-7',
    text: `
先看自己怎么卖：

- **采摘、礼盒**：红颜，味道浓。
- **抢早上市**：香野，十一月就有果。
- **走批发**：妙香7号，硬度好。

第一次换品种，先种两三垄，看一个冬天再定。`,
  },
  {
    name: '春节前一个月，先数枝上的果',
    classify: '市场',
    picture: field('tomato'),
    article: 'festival-supply',
    months: '12-1',
    text: `
冬天的番茄从开花到采收要60天左右，黄瓜12到15天。春节能卖多少，现在数一数枝上的果就知道。

答应客户之前先数，纸箱和车提前订，留一成给零售和老客户。`,
  },
  {
    name: '补光灯一个月要多少电费',
    classify: '算账',
    picture: inGreenhouse('bell-pepper'),
    article: 'lamps',
    months: '11-2',
    text: `
每亩装6千瓦左右，早晚各补两小时，一天24度电，一个月约400元。果菜能早几天上市，增产一成左右，菜价高的时候才划算。

擦净棚膜、挂反光幕、早揭晚盖不花钱，能多出两成光。先做这几样。`,
  },
  {
    name: '黄板上的虫子少，才是放天敌的时候',
    classify: '绿色防控',
    picture: inGreenhouse('cucumber'),
    article: 'beneficials',
    text: `
天敌不是特效药，是看门人。黄板上一天不超过几头粉虱时，就可以放丽蚜小蜂；等虫子满棚飞，再放就晚了。

放了以后，不要再用广谱杀虫剂。`,
  },
  {
    name: '樱桃没睡够，叫不醒',
    classify: '果园',
    picture: field('cherries'),
    article: 'cherry-chill',
    months: '12-1',
    text: `
大棚樱桃升温前，要在0到7.2℃之间攒够900到1200小时。山东一般到12月下旬至1月上旬才够。

够了也别急：头一周白天只升到10至12℃，先把地温提起来。从升温到开花，大约要30天。`,
  },
  {
    name: '二月下旬栽西瓜，砧木现在就播',
    classify: '育苗',
    picture: field('watermelon'),
    article: 'watermelon-grafting',
    months: '1-1',
    text: `
大棚西瓜从播砧木到定植要50天左右。重茬地一定要嫁接，枯萎病没有特效药。

苗床铺地热线，夜里地温不低于18℃。三叶一心、茎粗叶厚，就是壮苗。`,
  },
  {
    name: '大棚保险，先看清这三条',
    classify: '政策',
    picture: greenhouse,
    article: 'insurance',
    text: `
棚体和棚里的作物可以分开买。签字前看清：

1. 保不保大雪和低温冻害。
2. 棚用了几年，打几折赔。
3. 损失多少才开始赔。

保单到手，当场核对面积和棚号。`,
  },
  {
    name: '溯源码扫开，客人想看什么',
    classify: '卖菜',
    picture: field('leafy-green'),
    article: 'trace-codes',
    text: `
码本身不值钱，扫开能看到什么才值钱。客人怕的不是用药，是不知道。

打过药就写清哪天、什么药、隔了几天采的。当天做完当天记，拍一张照片。`,
  },
]

/** The start of each article of the month is a card, too. */
const cardsOfMonths = throughTheYear.map(({ name, title, picture, text, on }): Card => ({
  name: title,
  classify: '当季',
  picture: picture!,
  text: text.trim().split('\n\n')[0]!,
  article: name,
  months: `${Number(on!.slice(0, 2))}-${Number(on!.slice(0, 2))}`,
}))

/**
 * Seasonal cards stand first, and cardsOf filters without reordering, so they also lead in each
 * month's selection.
 */
export const discoverCards = [...cardsOfMonths, ...cards]

/** What is worth knowing around Shouguang this month. */
export const cardsOf = (month: number) => discoverCards.filter(({ months = '' }) => isInMonths(months, month))

/**
 * The address depends on the article and not on the card: snow gives /img/discover-snow.jpg. Two
 * cards for one article would therefore share a picture address.
 */
export const cardPicture = (article: string) => `/img/discover-${article}.jpg`
