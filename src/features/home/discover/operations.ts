import { openOperation } from '@/shell/operation'

/** Something worth knowing this season. */
export interface DiscoverCard {
  name: string
  classify: string
  /** A path on the host of fixed pictures. */
  image: string
  /** HTML. */
  content: string
  /** The web page that says more; a path of our own servers, or a whole address. */
  url: string
}

export const listDiscoverCards = openOperation<object, DiscoverCard[]>({
  server: 'iot',
  path: '/App/api',
  key: 70,
  untimed: true,
})
