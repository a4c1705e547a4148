import { openOperation } from '@/shell/operation'

const index = { server: 'app', path: '/index/api' } as const

/** An article on how to grow a crop. */
export interface GuidanceArticle {
  id: number
  title: string
  /** Its name in the cloud picture store. */
  img_content: string
  /** The crop of which it speaks; '' where it speaks of none in particular. */
  product_name: string
  sendDate: string
  /** HTML. */
  content: string
}

/** The crops that have articles. */
export const listGuidanceTabs = openOperation<object, { mysubcirbeds: { id: number; name: string }[] }>({
  ...index,
  key: 120102,
})

/** The newest first, from page 1; `g` is the id of a tab, and '' means the first. `counts` is 1 where there are more. */
export const listGuidanceArticles = openOperation<
  { pageIndex: number; g: number | '' },
  { qvguild_nongji_product: GuidanceArticle[]; counts: 0 | 1 }
>({ ...index, key: 1201, user: 'uid' })
