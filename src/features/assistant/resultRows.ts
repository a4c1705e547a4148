/*
 * Turns what a search found into the rows of a result card. `rowsOf` picks the builder for the
 * card's type, tells it whether several crops are mixed, and runs it on the first five finds. A
 * row carries either `detail`, which builds a further card when called, or `open`, which is taken
 * from the search feature's own rows.
 */
import { searchKinds, type Found } from '@/features/search/kinds'
import { getDateDiff } from '@/shell/dates'
import { kindsOfResults, type DetailCard, type ResultCard, type ResultType } from './cards'

/** How something that was found stands on a card. A tap tells more of it in the conversation, or opens its page. */
export interface ResultRow {
  title: string
  /** At the end of the row. */
  note?: string
  price?: string
  detail?: () => DetailCard
  open?: () => unknown
}

type FoundOn<Type extends ResultType> = Found<(typeof kindsOfResults)[Type]>

/**
 * The keys are card types, not search kinds, and the two differ: card type 8 takes its `open` from
 * `searchKinds[1]`, 14 from `searchKinds[6]`.
 */
const rows: { [Type in ResultType]: (found: FoundOn<Type>, isMixed: boolean) => ResultRow } = {
  7: (quote, isMixed) => ({
    title: isMixed ? `${quote.type2_name}　${quote.market}` : quote.market,
    price: quote.price,
    note: quote.DATETIME && getDateDiff(quote.DATETIME),
    detail: () => ({
      type1: 1,
      name: quote.market,
      shibieqian: `【点击】${quote.market}`,
      ...pricesInWords(quote),
      open: searchKinds[7].rowOf(quote).open,
    }),
  }),
  8: (dealer) => ({
    title: dealer.company_name,
    note: dealer.legal_person,
    detail: () => {
      // Used twice: escaped for the card, and as it is for the voice.
      const text = `${dealer.company_name}的负责人是:${dealer.legal_person}`
      return {
        type1: 1,
        name: dealer.company_name,
        shibieqian: `【点击】${dealer.company_name}`,
        shibiehou_rich: asHtml(text),
        yuyin: `小岚为您查询到${text}`,
        open: searchKinds[1].rowOf(dealer).open,
      }
    },
  }),
  9: (article) => ({ title: article.title, open: searchKinds[2].rowOf(article).open }),
  10: (market) => ({
    title: market.name,
    // There is no `yuyin` here, so when `showDetail` hands this card to the speaker, it stops what
    // is being said and stays silent.
    detail: () => ({
      type1: 1,
      name: market.name,
      shibieqian: '',
      shibiehou_rich: asHtml(market.content),
      open: searchKinds[8].rowOf(market).open,
    }),
  }),
  11: (question) => ({ title: question.contents, open: searchKinds[9].rowOf(question).open }),
  12: (disease) => ({
    title: disease.name,
    note: disease.plant_name,
    // A disease has no page to go to, hence type 0 and no `open`.
    detail: () => ({
      type1: 0,
      name: disease.name,
      shibieqian: '',
      shibiehou_rich: asHtml(disease.symptom),
      yuyin: `小岚为您查询到${disease.symptom}`,
    }),
  }),
  13: (offer) => ({
    title: offer.name,
    detail: () => ({
      type1: 1,
      name: offer.name,
      shibieqian: '',
      shibiehou_rich: asHtml(offer.remarks),
      yuyin: `小岚为您查询到${offer.remarks}`,
      open: searchKinds[3].rowOf(offer).open,
    }),
  }),
  14: (standard) => ({ title: standard.name, open: searchKinds[6].rowOf(standard).open }),
}

/** The first few; a tap on "更多" shows all. */
export function rowsOf({ type1, shibiehoulist }: ResultCard): ResultRow[] {
  // Counts over the whole list, not just the five shown, so a sixth quote for another crop already
  // puts crop names into the titles. Finds without `type2_name` all add `false`, which leaves one
  // value and counts as unmixed.
  const crops = new Set(shibiehoulist.map((found) => 'type2_name' in found && found.type2_name))
  const rowOf = rows[type1] as (found: Found, isMixed: boolean) => ResultRow
  return shibiehoulist.slice(0, 5).map((found) => rowOf(found, crops.size > 1))
}

const number = (value: number | string) => `<span style="color:#FE8B0E">${value}</span>`

/**
 * The tags in `yuyin` are not read out, because the speaker strips markup before it speaks.
 */
const pricesInWords = ({ type2_name: crop, market, price, max_price, min_price }: FoundOn<7>) => ({
  shibiehou_rich:
    `<p>${crop}的最高价格为:${number(max_price)}元/kg</p>` +
    `最低价格为:${number(min_price)}元/kg` +
    `<p>平均价格为:${number(price)}元/kg</p>`,
  yuyin:
    `小岚为您查询到${market}，<p>${crop}的最高价格为:每千克${number(max_price)}元，</p>` +
    `最低价格为:每千克${number(min_price)}元，<p>平均价格为:每千克${number(price)}元</p>`,
})

/** What people write is no markup, whatever it looks like. */
const asHtml = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`).replace(/\n/g, '<br>')
