import { headPicture, headPictures } from '../../../src/features/home/articles'
import { tile, type Drawing, type Pictures } from '../../pictures/drawings'
import { field, greenhouse, inGreenhouse } from '../../pictures/landscapes'
import { articlePicture, everyArticle } from './articles/all'

/** What stands over the lists of each kind, in turn. */
const heads: Record<keyof typeof headPictures, Drawing[]> = {
  tj: [greenhouse, field('sunflower'), inGreenhouse('tomato')],
  ddny: [field('leafy-green'), field('carrot'), field('tomato')],
  nyqy: [inGreenhouse('leafy-green'), greenhouse, inGreenhouse('strawberry')],
  technical: [inGreenhouse('cucumber'), field('grapes'), inGreenhouse('hot-pepper')],
  xpz: [inGreenhouse('strawberry'), inGreenhouse('melon'), field('blueberries')],
  policy: [field('wheat'), field('ear-of-corn'), field('sunflower')],
}

export const pictures: Pictures = {
  ...Object.fromEntries(
    everyArticle.flatMap(({ name, picture }) => (picture ? [[articlePicture(name), picture]] : [])),
  ),
  ...Object.fromEntries(
    Object.entries(headPictures).flatMap(([kind, names]) =>
      names.map((name, place) => [headPicture(name).slice(1), heads[kind as keyof typeof heads][place]!]),
    ),
  ),

  // The topics
  'news/frontier.png': tile('radar', 'blue'),
  'news/varieties.png': tile('sprout', 'green'),
  'news/orders.png': tile('handshake', 'orange'),
  'news/policies.png': tile('landmark', 'violet'),
}
