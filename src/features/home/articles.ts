import {
  getNewsArticle,
  getPolicyArticle,
  getTechnicalArticle,
  listNewsArticles,
  listPolicyArticles,
  listTechnicalArticles,
  type ArticleChannel,
} from './operations'

/** 0 and 1 are news, 2 policies, 3 farming techniques; shared links carry it. */
export type ArticleClass = 0 | 1 | 2 | 3

/** One list of articles, as a tab or a topic shows it. */
export interface ArticleSource {
  name: string
  classify: ArticleClass
  channel: ArticleChannel | 'index'
  /** The pictures that head it. */
  pictures: keyof typeof headPictures
}

/** Where the articles of each class come from. */
export const listOf = [listNewsArticles, listNewsArticles, listPolicyArticles, listTechnicalArticles] as const
export const articleOf = [getNewsArticle, getNewsArticle, getPolicyArticle, getTechnicalArticle] as const

/** Parts of the app that show articles on pages of their own. */
export type NewsFront = 'services' | 'stations'

/** Where each opens an article. */
export const readers = {
  services: '/pages/services/search/guidance/articleDetail',
  stations: '/pages/qingchou/information/articleDetail',
} as const

/** Below the address of the fixed pictures; a list is headed by one of its three. */
export const headPictures = {
  tj: ['1_1574151379847', '2_1574151381421', '3_1574151382460'],
  ddny: ['3_1574148940701', '2_1574148939347', '1_1574148925684'],
  nyqy: ['1_1574149161973', '2_1574149163450', '3_1574149163945'],
  technical: ['1_1574150815569', '2_1574150817051', '3_1574150817548'],
  xpz: ['1_1574151459546', '2_1574151461144', '3_1574151461644'],
  policy: ['1_1574151488830', '2_1574151490336', '3_1574151490829'],
}
export const headPicture = (name: string) => `/img/index/${name}.jpg`

export const articleTabs: ArticleSource[] = [
  { name: '推荐', classify: 0, channel: 'index', pictures: 'tj' },
  { name: '新品种', classify: 1, channel: 'nongyexinpinzhong', pictures: 'xpz' },
  { name: '政策', classify: 2, channel: 'index', pictures: 'policy' },
  { name: '农技', classify: 3, channel: 'index', pictures: 'technical' },
]

export interface ArticleTopic {
  name: string
  about: string
  icon: string
  sources: ArticleSource[]
}

const all = '全部'
const policies = { classify: 2, pictures: 'policy' } as const

/** A page of each can be asked for by its place. */
export const articleTopics: ArticleTopic[] = [
  {
    name: '农业前沿专题',
    about: '农业热点前沿资讯',
    icon: 'news/frontier.png',
    sources: [{ name: all, classify: 0, channel: 'nongyeqianyan', pictures: 'nyqy' }],
  },
  {
    name: '市场新品种',
    about: '带动现代农业发展',
    icon: 'news/varieties.png',
    sources: [{ name: all, classify: 0, channel: 'nongyexinpinzhong', pictures: 'xpz' }],
  },
  {
    name: '订单农业',
    about: '新型农业经营模式',
    icon: 'news/orders.png',
    sources: [{ name: all, classify: 0, channel: 'dingdannongye', pictures: 'ddny' }],
  },
  {
    name: '涉农政策',
    about: '农业政策收集解读',
    icon: 'news/policies.png',
    sources: [
      { ...policies, name: all, channel: 'index' },
      { ...policies, name: '种植', channel: 'zhongzhi' },
      { ...policies, name: '农资', channel: 'nongzi' },
      { ...policies, name: '土地', channel: 'tudi' },
      { ...policies, name: '金融', channel: 'jinrong' },
    ],
  },
]
