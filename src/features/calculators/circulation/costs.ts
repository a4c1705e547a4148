/*
 * Describes the table that works out what a box of vegetables costs on its way to the market. The
 * blocks hold the amounts with their starting values, and the counting functions read those
 * amounts by row name from one flat record. Smaller counts are combined into `total`, which
 * `perJin` divides by the weight of a box. A count that can't be made comes out as NaN or infinite
 * and travels through the sums until `figure` turns it into no text.
 */
import { moneyText, type AmountRow, type Amounts, type CostBlock, type FigureRow } from '../costs'

const yourOwn = '可根据实际情况调整。'

/** What a box of produce costs on its way to the market. Without a text, an amount needs no explanation. */
function perBox(label: string, name: string, start: number, text?: string, title = `${label}说明`): AmountRow {
  // Step and unit are defaults. Rows that differ spread this result and override them, as the
  // harvest price does with 元/斤.
  return { label: `${label}：`, name, start, step: 0.1, unit: '元/件', help: text ? { title, text } : undefined }
}

type Count = (amounts: Amounts) => number

/**
 * Each name must be the `name` of an amount row below: a misspelt one compiles, but adds undefined
 * and makes the sum NaN.
 */
const sum =
  (...names: string[]): Count =>
  (amounts) =>
    names.reduce((total, name) => total + amounts[name]!, 0)

/**
 * At the start 7 + 2.2 + 1 = 10.2 yuan a box.
 */
const packing = sum('box', 'ice', 'otherPacking')
const processing = sum('processing', 'loading', 'otherProcessing')
/**
 * For the whole truck, not a box: 8.5 × 1360 = 11560 yuan.
 */
const freight: Count = ({ perKilometre, distance }) => perKilometre! * distance!
/**
 * 11560 / 900 gives about 12.84 yuan a box. With no boxes the division isn't finite, and so
 * neither is the total.
 */
const transport: Count = (amounts) => freight(amounts) / amounts.boxes!
/** What is lost in processing was paid for as well. */
const harvest: Count = ({ price, weight, loss }) => (loss! < 100 ? (price! * weight!) / (1 - loss! / 100) : NaN)

/**
 * At the start 27.43 + 10.2 + 1.5 + 3.7 + 12.84 + 2.7 makes 58.37 yuan a box. One part that is NaN
 * spoils the whole, which is how a loss of 100% or more leaves no total.
 */
const total: Count = (amounts) =>
  [harvest, packing, sum('site'), processing, transport, sum('entry', 'selling', 'otherSelling')].reduce(
    (costs, count) => costs + count(amounts),
    0,
  )
const perJin =
  (count: Count): Count =>
  (amounts) =>
    count(amounts) / amounts.weight!

/** A sum that can't be counted, such as with nothing in a box, gives no figure. */
const figure = (label: string, unit: string, count: Count): FigureRow => ({
  label: `${label}：`,
  unit,
  count(amounts) {
    const value = count(amounts)
    // Catches NaN and both infinities; a cost of zero is still shown, as 0.00.
    return Number.isFinite(value) ? moneyText(value) : undefined
  },
})
const subtotal = (count: Count) => [figure('小计', '元/件', count), figure('折合', '元/斤', perJin(count))]

/**
 * Names must be unique across all blocks, since `startOf` puts them into one record where a later
 * row would overwrite an earlier one. Labels may repeat: 其他费用 stands for both `otherPacking` and
 * `otherSelling`.
 */
export const blocks: CostBlock[] = [
  {
    rows: [
      {
        ...perBox('收获单价', 'price', 0.6, `不同地区、不同品质的收获价差别很大，默认 0.6 元/斤，${yourOwn}`),
        unit: '元/斤',
      },
      {
        ...perBox('加工损耗', 'loss', 30, `加工损耗与品种和品质有关，默认 30%，${yourOwn}`),
        step: 1,
        unit: '%',
      },
    ],
  },
  {
    title: '包装方式',
    rows: [
      { label: '包装类别：', options: ['泡沫箱'], chosen: '泡沫箱' },
      { ...perBox('每件重量', 'weight', 32, `每件净菜约 32 斤，${yourOwn}`), step: 1, unit: '斤/件' },
      perBox('泡沫箱', 'box', 7, `泡沫箱每个约 5 到 10 元，各地不同，默认 7 元，${yourOwn}`),
      perBox(
        '冰瓶',
        'ice',
        2.2,
        `冰瓶有大有小，每件放 2 到 4 瓶。默认放两个大瓶，每件约 2.2 元，${yourOwn}`,
        '冰瓶费用说明',
      ),
      perBox('其他费用', 'otherPacking', 1, `报纸或内袋、透明胶带等，默认每件 1 元，${yourOwn}`),
      ...subtotal(packing),
    ],
  },
  {
    title: '场地费',
    rows: [
      { label: '场地类型：', options: ['普通场地', '冷库场地'], chosen: '冷库场地' },
      perBox('场地费用', 'site', 1.5, `按所选场地每件的费用填写，冷库默认每件 1.5 元，${yourOwn}`, '冷库场地费用说明'),
    ],
  },
  {
    title: '加工成本',
    rows: [
      perBox('加工打包', 'processing', 3, `清洗、修整和打包，默认每件 3 元，${yourOwn}`, '加工打包费用说明'),
      perBox('入库装车', 'loading', 0.7, `装车费默认每件 0.7 元，各地不同，${yourOwn}`),
      perBox('其他', 'otherProcessing', 0),
      ...subtotal(processing),
    ],
  },
  {
    title: '物流费用',
    rows: [
      {
        label: '运输车型：',
        options: ['15米冷藏车', '17.5米平板车', '9.6米高栏车', '6.8米高栏车', '其他'],
        chosen: '15米冷藏车',
      },
      {
        ...perBox(
          '每车件数',
          'boxes',
          900,
          `15 米冷藏车能装泡沫箱约 800 到 1000 件，默认 900 件，${yourOwn}`,
          '每车件数费用说明',
        ),
        step: 10,
        unit: '件/车',
      },
      {
        ...perBox('运输费用', 'perKilometre', 8.5, `冷藏车运泡沫箱每公里约 8 到 10 元，默认 8.5 元/公里，${yourOwn}`),
        unit: '元/公里',
      },
      { label: '起点：', placeholder: '昆明' },
      { label: '终点：', placeholder: '广州' },
      { label: '距离：', name: 'distance', start: 1360, step: 10, unit: '公里' },
      figure('运费', '元', freight),
      ...subtotal(transport),
    ],
  },
  {
    title: '市场费用',
    rows: [
      { label: '销售方式：', options: ['自营', '代卖'], chosen: '自营' },
      perBox('进场费用', 'entry', 0.2, `市场进场费每吨约 12 元，每件约 0.2 元，${yourOwn}`),
      perBox('销售费用', 'selling', 2.5, `摊位租金、人工等销售开支，每件约 2.5 元，${yourOwn}`),
      perBox('其他费用', 'otherSelling', 0),
    ],
  },
]

const unitCost = figure('单位成本', '元/斤', perJin(total))
export const results: CostBlock['rows'] = [figure('合计成本', '元/件', total), unitCost]

/** What the way to the market adds to the price at the farm. */
export function comparison(amounts: Amounts): string {
  // Takes the rounded text of the result row, so that the difference agrees with the two prices
  // beside it: 1.82 − 0.60 = 1.22.
  const cost = unitCost.count(amounts)
  if (!cost) return ''
  const price = moneyText(amounts.price!)
  return `收货价${price}元，流通成本价${cost}元，差异${moneyText(Number(cost) - Number(price))}元`
}
