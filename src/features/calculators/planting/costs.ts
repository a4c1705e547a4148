/*
 * Describes the table that works out what growing a mu costs, and what that makes for each jin
 * harvested. The rows supply the amounts, and `total` adds up the entire record after replacing
 * the entries that are no costs in themselves. Both results rest on that total.
 */
import { moneyText, sumOf, type AmountRow, type Amounts, type CostBlock } from '../costs'

/** What growing a mu costs. A title of its own heads the text that explains an amount. */
function cost(label: string, name: string, start: number, text?: string, title = `${label}说明`): AmountRow {
  // Step and unit suit a cost in yuan. The growing period spreads this result and replaces the
  // unit by 天, but keeps the step of 10.
  return { label: `${label}：`, name, start, step: 10, unit: '元/亩', help: text ? { title, text } : undefined }
}

/** The rent for as long as the crop stands, in whole yuan. */
const rentShare = ({ yearlyRent = 0, days = 0 }: Amounts) => Math.round((yearlyRent * days) / 365)

const yourOwn = '可根据实际情况调整。'

/**
 * Every amount row added here counts as a cost without further ado, because `total` sums all
 * values of the record. One that is no cost, such as `harvest` or `days`, must also be set to 0
 * there. Names must be unique, or the later row's start replaces the earlier one's. The choice
 * rows have no `name`, so switching 沟灌 to 滴灌 changes no amount by itself.
 */
export const blocks: CostBlock[] = [
  {
    title: '种植方式',
    rows: [
      { label: '种植方式：', options: ['露地种植', '大棚种植'], chosen: '大棚种植' },
      { label: '预计产量：', name: 'harvest', start: 3000, step: 100, unit: '斤/亩' },
    ],
  },
  {
    title: '土地租金',
    rows: [
      cost(
        '一年租金',
        'yearlyRent',
        1000,
        `土地租金按当地实际的年租金计算。各地差别很大，同一地区也不一样，请填写自己的租金。默认每年 1000 元，${yourOwn}`,
        '租金说明',
      ),
      {
        ...cost(
          '种植周期',
          'days',
          120,
          `种植周期受气候和播种季节影响，从种植算起，到采收结束为止。默认 120 天，${yourOwn}`,
        ),
        unit: '天',
      },
      {
        label: '分摊租金：',
        unit: '元/亩',
        help: {
          title: '分摊租金说明',
          text: '分摊租金是从播种到采收结束这段时间的租金：年租金 × 种植周期 ÷ 365 天。成本只计入这一部分。',
        },
        // The same function feeds `total`, so the share shown is exactly the share counted: 1000 ×
        // 120 / 365 is 328.77, shown and added as 329.
        count: (amounts) => String(rentShare(amounts)),
      },
    ],
  },
  {
    title: '农资成本',
    rows: [
      cost(
        '种苗费用',
        'seedlings',
        210,
        `种子和种苗价格差别很大，有进口种、国产种，也有高、中、低档。这里按普通种子计算，默认 210 元，${yourOwn}`,
      ),
      cost(
        '肥料费用',
        'fertiliser',
        500,
        `基肥用腐熟的有机肥和复合肥，生长期再追肥。费用随土壤肥力变化，默认 500 元，${yourOwn}`,
      ),
      cost('农药费用', 'pesticide', 30, `这里按甘薯计算，病虫害少，主要防治地下害虫，杀虫剂约 30 元，${yourOwn}`),
    ],
  },
  {
    title: '设施成本',
    rows: [
      { label: '地膜类型：', options: ['无', '有'], chosen: '无' },
      cost(
        '地膜费用',
        'film',
        0,
        `地膜有白膜、黑膜和银膜，每亩 30 到 120 元，铺膜人工约 60 元。这里按黑膜加人工计算，${yourOwn}`,
      ),
      { label: '灌溉类型：', options: ['沟灌', '滴灌', '喷灌'], chosen: '沟灌' },
      cost(
        '灌溉费用',
        'irrigation',
        0,
        `沟灌没有费用。滴灌只算软管和硬管：软管 120 元，硬管 130 元。喷灌设施能用十年左右，投资约 1500 元（不含变压器、泵房和水泵），每年折旧 150 元，维护约 200 元，合计每年 350 元。${yourOwn}`,
      ),
      cost('其他设备', 'equipment', 0),
    ],
  },
  {
    title: '田间管理',
    rows: [
      cost(
        '整地人工',
        'tillage',
        160,
        `收获后和耕种前各整地一次，每次约 80 元，共约 160 元，${yourOwn}`,
        '整地费用说明',
      ),
      cost(
        '基肥人工',
        'manuring',
        50,
        `基肥以农家肥为主，每个工日 100 元，施肥人工约 50 元。这里只算施肥的人工，${yourOwn}`,
        '基肥费用说明',
      ),
      cost('移苗人工', 'transplanting', 50, `移苗人工按一般行情计算，约 50 元，${yourOwn}`, '移苗费用说明'),
      cost(
        '打药人工',
        'spraying',
        10,
        `打药主要防治地下害虫，粗放种植时很少需要。每个工日 100 元，约 10 元，${yourOwn}`,
        '打药费用说明',
      ),
      cost('日常管理', 'care', 70, `日常管理比较粗放，默认 70 元，${yourOwn}`),
      cost(
        '采收人工',
        'picking',
        200,
        `每个工日 100 元，采收约 200 元，包括修整、分拣、包装和装车，${yourOwn}`,
        '采收费用说明',
      ),
    ],
  },
]

/** The harvest and the days cost nothing, and of the rent only its share counts. */
const total = (amounts: Amounts) => sumOf({ ...amounts, harvest: 0, days: 0, yearlyRent: rentShare(amounts) })

/**
 * The total is not forced to two decimals: 1609 stays 1609, and a pesticide cost of 30.2 can give
 * 2376.2. `sumOf` has already removed the noise of binary fractions.
 */
export const results: CostBlock['rows'] = [
  { label: '种植成本合计：', unit: '元/亩', count: (amounts) => String(total(amounts)) },
  {
    label: '单位种植成本：',
    unit: '元/斤',
    // A harvest of 0 gives no figure instead of a division by zero. Otherwise the total is divided
    // before rounding: 1609 / 3000 = 0.536, shown as 0.54.
    count: (amounts) => (amounts.harvest ? moneyText(total(amounts) / amounts.harvest) : undefined),
  },
]
