import { tappedGuidance } from '@/features/home/handOvers'
import { openPage } from '@/runtime/pages/stack'
import { getDateDiff } from '@/shell/dates'
import type { DemoContent } from '@/shell/operations'
import { cloudPicture, fullPicture, pictureNames, type PictureNameList } from '@/shell/pictures'
import { $answer_photo_img, $productImgAddress, $QiNiuimgServer } from '@/shell/settings'
import { searchLists, type SearchKind, type SearchReply, type SearchResults } from './operations'

/** How something that was found stands in a list, and what a tap does. */
export interface FoundRow {
  /** What the title belongs to. */
  above?: string
  title: string
  note?: string
  /** Its address. */
  picture?: string
  /** What stands at the end of the row: who it is, or what it costs and since when. */
  person?: string
  price?: string
  time?: string
  open?: () => unknown
}

export type Found<Kind extends SearchKind = SearchKind> = SearchResults[(typeof searchLists)[Kind]][number]

/** What a user can search, by the numbers that pages and servers know. */
export const searchKinds: {
  [Kind in SearchKind]: {
    name: string
    /** Names the history of searches in this kind. */
    tag: string
    /** What its rows are as long as they are demo data. */
    demo?: DemoContent
    rowOf: (found: Found<Kind>) => FoundRow
  }
} = {
  1: {
    name: '渠道',
    tag: 'tag_searchall_chanel',
    demo: 'dealers',
    rowOf: ({ id, company_name, company_address, legal_person }) => ({
      title: company_name,
      note: company_address,
      person: legal_person,
      open: () => openPage('/pages/services/search/procurement/selectProcurementInfo', { id }),
    }),
  },
  2: {
    name: '农技',
    tag: 'tag_searchall_technolog',
    rowOf: (article) => ({
      title: article.title,
      note: [article.product_name, article.sendDate].filter(Boolean).join('　'),
      picture: fullPicture(article.img_content),
      open: () => openPage('/pages/services/search/guidance/guidance', {}, tappedGuidance.with(article)),
    }),
  },
  3: {
    name: '供求',
    tag: 'tag_searchall_supply',
    rowOf: ({ id, user_id, pic, name, remarks }) => ({
      title: name,
      note: remarks,
      picture: first(pic, $QiNiuimgServer),
      open:
        id && user_id
          ? () => openPage('/pages/Question/demand/Detailspage/Detailspage', { id, userid: user_id })
          : undefined,
    }),
  },
  4: {
    name: '圈子',
    tag: 'tag_searchall_circle',
    rowOf: ({ id, pic, remarks, create_date }) => ({
      title: remarks,
      note: create_date,
      picture: first(pic, $QiNiuimgServer),
      open: () => openPage('/pages/plant/nongyou', { infoId: id, typeId: 1 }),
    }),
  },
  5: {
    name: '病害',
    tag: 'tag_searchall_insectpests',
    rowOf: ({ plant_name, name }) => ({ above: plant_name, title: name }),
  },
  6: {
    name: '标准',
    tag: 'tag_searchall_stardandr',
    rowOf: ({ id, name }) => ({
      title: partsOf(name).join('　'),
      open: () => openPage('/pages/plant/plantWizard/standardShow', { sid: id, name: partsOf(name).join(',') }),
    }),
  },
  7: {
    name: '价格',
    tag: 'tag_searchall_marketPrice',
    demo: 'prices',
    rowOf: ({ type2_name, market, price, DATETIME }) => ({
      title: type2_name,
      note: market,
      price,
      time: DATETIME && getDateDiff(DATETIME),
      open: () => openPage('/pages/market/marketDetail/marketDetail', type2_name ? { type2name: type2_name } : {}),
    }),
  },
  8: {
    name: '市场',
    tag: 'tag_searchall_market',
    demo: 'prices',
    rowOf: ({ name, place, thumb }) => ({
      title: name,
      note: place,
      picture: $productImgAddress + thumb,
      open: () => openPage('/pages/market/supermarket/marketinfo/marketinfo', { name, address: place, image: thumb }),
    }),
  },
  9: {
    name: '问答',
    tag: 'tag_searchall_answer',
    rowOf: ({ card_id_md5, photos, contents, reply_count }) => ({
      title: contents,
      note: `${reply_count}条回复`,
      picture: first(photos, $answer_photo_img) ?? cloudPicture(noPhoto),
      open: () =>
        openPage('/pages/Question/answer/answerlist/answerlist', {
          infoId: card_id_md5,
          typeId: 2,
          photoType: 2,
          dataType: 2,
        }),
    }),
  },
}

/** The address of the first of several pictures. */
const first = (names: PictureNameList, base: string) => pictureNames(names).map((name) => base + name)[0]

const noPhoto = 'e1a0c9f4b1104ab0a99b38893d7cfc2c.png'

/** A standard's name tells its crop, its class and where it holds. */
export const partsOf = (standard: string) => standard.split('，')

/** A market may name goods without a price. */
export const isPriced = (found: Found) => !('price' in found && found.price === 'null')

/** The servers may leave out a list of which they have nothing. */
export const completed = (reply: Partial<SearchReply>): SearchReply => ({
  ...reply,
  ...(Object.fromEntries(
    Object.values(searchLists).map((list) => [list, ((reply[list] ?? []) as Found[]).filter(isPriced)]),
  ) as unknown as SearchResults),
})
