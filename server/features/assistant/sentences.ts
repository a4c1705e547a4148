/*
 * Turns the rows found for each kind of search into one short spoken sentence. The handler picks
 * the function by kind and passes the crops' names, which may be empty. Callers must pass at least
 * one row, since several sentences name the first.
 */
import type { SearchKind, searchLists, SearchResults } from '../../../src/features/search/operations'

type Rows<Kind extends SearchKind> = SearchResults[(typeof searchLists)[Kind]]

/** How the assistant puts into words what it found. What is heard while driving a tractor has to be short. */
export const sentences: { [Kind in SearchKind]: (found: Rows<Kind>, crop: string) => string } = {
  1: ([first, ...others], crop) =>
    `${about(crop, '找到')}${others.length + 1}家渠道商，先看看${first!.company_name}，负责人是${first!.legal_person}。`,
  2: (articles, crop) => `${about(crop, '找到')}${articles.length}篇农技文章，先看看《${articles[0]!.title}》。`,
  3: (offers, crop) => `${about(crop, '找到')}${offers.length}条供求信息，第一条是${offers[0]!.name}。`,
  4: (posts) => `圈子里有${posts.length}条相关的内容。`,
  5: (diseases) =>
    diseases.length === 1
      ? `您说的可能是${diseases[0]!.plant_name}${diseases[0]!.name}，点开看症状和防治办法。`
      : `找到${diseases.length}种病害：${namesOf(diseases)}。点开看症状和防治办法。`,
  6: (standards, crop) => `${about(crop, '有')}${standards.length}套种植标准，点开看每个时期要做什么。`,
  7: (prices) => {
    // Rows for two crops at most are put into words, in the order in which the crops first appear.
    const crops = [...new Set(prices.map(({ type2_name }) => type2_name))]
    return `${crops
      .slice(0, 2)
      .map((crop) => pricesInWords(prices.filter(({ type2_name }) => type2_name === crop)))
      .join('；')}。`
  },
  8: (markets) => `找到${markets.length}个市场：${namesOf(markets)}。`,
  9: (questions) => `大家问过${questions.length}个相关的问题，点开看看是怎么回答的。`,
}

const about = (crop: string, verb: string) => (crop ? `关于${crop}，${verb}` : verb)

const namesOf = (found: { name: string }[]) => {
  // Repeated names are dropped before counting, so 等 is added only when more than three different
  // ones exist.
  const names = [...new Set(found.map(({ name }) => name))]
  return names.slice(0, 3).join('、') + (names.length > 3 ? '等' : '')
}

/** Markets count in kilograms, farmers in 斤. */
export function pricesInWords(prices: Rows<7>) {
  // Prices are compared as numbers, because as text 10 would sort before 9. `toSorted` leaves the
  // caller's list in its order.
  const inOrder = prices.toSorted((one, other) => Number(other.price) - Number(one.price))
  const [best, worst] = [inOrder[0]!, inOrder.at(-1)!]
  // A 斤 is half a kilogram: 4.10 per kilogram becomes 2.05, and 5.00 becomes 2.5, as `Number`
  // drops trailing zeros.
  const [most, least] = [best, worst].map(({ price }) => Number((Number(price) / 2).toFixed(2)))
  const span = most === least ? `${most}` : `${least}到${most}`
  return `${best.type2_name}现在一斤${span}元，${best.market}最高，每千克${best.price}元`
}
