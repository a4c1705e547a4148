import { openOperation } from '@/shell/operation'

/** A news, policy or farming article. */
export interface Article {
  id: number
  title: string
  /** The whole address of its picture. */
  headImg: string
  /** The crop of which it speaks; "未分类" where it speaks of none. */
  plant: string
  releaseDate: string
  contentHtml: string
}

export interface ArticlePage {
  /** How many pages the channel has. */
  pages: number
  records: Article[]
}

/** Every article belongs to one; "index" lists all of its kind. */
export const articleChannels = {
  news: ['nongyexinpinzhong', 'nongyeqianyan', 'dingdannongye'],
  policy: ['zhongzhi', 'nongzi', 'tudi', 'jinrong'],
  technical: ['technical'],
  help: ['help'],
  notice: ['notice'],
} as const

export type ArticleKind = keyof typeof articleChannels
export type ArticleChannel = (typeof articleChannels)[ArticleKind][number]

type PageFields = { channel: ArticleChannel | 'index'; page: number }

const iot = { server: 'iot', untimed: true } as const

export const getNewsArticle = openOperation<{ id: string }, Article>({ ...iot, path: '/news/id/:id' })
export const getPolicyArticle = openOperation<{ id: string }, Article>({ ...iot, path: '/policy/id/:id' })
export const getTechnicalArticle = openOperation<{ id: string }, Article>({ ...iot, path: '/technical/id/:id' })

export const listNewsArticles = openOperation<PageFields, ArticlePage>({ ...iot, path: '/news/:channel/:page' })
export const listPolicyArticles = openOperation<PageFields, ArticlePage>({ ...iot, path: '/policy/:channel/:page' })
export const listTechnicalArticles = openOperation<PageFields, ArticlePage>({
  ...iot,
  path: '/technical/:channel/:page',
})
