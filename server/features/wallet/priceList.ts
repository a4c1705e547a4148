import type { packages } from './tables'

type Package = typeof packages.$inferInsert & { id: number }

/** One thing in several sizes, for one means of payment; the ids count on from the first. */
const series = (
  firstId: number,
  common: Pick<Package, 'kind' | 'currency'>,
  sizes: Pick<Package, 'name' | 'price'>[],
) => sizes.map((size, index): Package => ({ id: firstId + index, ...common, ...size }))

const beans = (prices: Record<number, number>) =>
  Object.entries(prices).map(([count, price]) => ({ name: `${count}农豆`, beans: Number(count), price }))

const codes = (prices: Record<number, number>) =>
  Object.entries(prices).map(([count, price]) => ({ name: `${count}个追溯码`, codes: Number(count), price }))

const memberships = [
  { name: '月vip', price: 30, days: 30, level: 1, beans: 20, coins: 5, points: 10 },
  { name: '季度vip', price: 80, days: 90, level: 1, beans: 60, coins: 15, points: 30 },
  { name: '半年vip', price: 150, days: 180, level: 1, beans: 120, coins: 30, points: 60 },
  { name: '一年vip', price: 280, days: 365, level: 2, beans: 240, coins: 60, points: 120 },
]

/** A coin is worth a yuan, which is what it pays out. */
const beansForMoney = beans({ 100: 10, 300: 30, 500: 50, 1000: 100 })
const codesForMoney = codes({ 50: 20, 100: 40, 500: 200 })

/** What everything costs. */
export const priceList: Package[] = [
  ...series(101, { kind: 'membership', currency: 'yuan' }, memberships),
  ...series(111, { kind: 'beans', currency: 'yuan' }, beansForMoney),
  ...series(121, { kind: 'beans', currency: 'coins' }, beansForMoney),
  ...series(131, { kind: 'codes', currency: 'yuan' }, codesForMoney),
  ...series(141, { kind: 'codes', currency: 'coins' }, codesForMoney),
  ...series(151, { kind: 'codes', currency: 'beans' }, codes({ 30: 120, 50: 200, 100: 400 })),
]

export const packageNamed = (name: string, currency: Package['currency']) =>
  priceList.find((one) => one.name === name && one.currency === currency)!

/** The package that brings a membership of this level. */
export const membershipOf = (level: number) => priceList.find((one) => one.level === level)!.id
