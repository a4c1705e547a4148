import { dish, sign, type Drawing, type Pictures } from '../../pictures/drawings'
import { crates, field, inField, inGreenhouse } from '../../pictures/landscapes'
import { circlePosts } from './demoCircle'
import { offerPosts } from './demoOffers'
import { questions } from './demoQuestions'

/** Where the growers took their photos: "goods/tomato.jpg" shows tomatoes in crates. */
const places: Record<string, (thing: string) => Drawing> = {
  goods: crates,
  fields: field,
  indoors: inGreenhouse,
  outdoors: inField,
}

const photos = [...circlePosts, ...questions, ...offerPosts].flatMap(({ pictures = [] }) => pictures)

export const pictures: Pictures = {
  // Shares an offer
  'static/icon/timg.png': sign('share-2'),

  // Above the posts of somebody who has no picture
  'img/shuiguotiandian_108100_11.jpg': field('strawberry'),

  // The growers of other counties
  'wang-haixia.png': dish('woman-farmer-light', 'blue'),
  'liu-changhe.png': dish('man-farmer-light', 'orange'),
  'chen-guiying.png': dish('old-woman-light', 'green'),
  'ma-defu.png': dish('man-bald-light', 'grey'),
  'song-lina.png': dish('woman-light', 'red'),
  'xu-zhigang.png': dish('man-light', 'blue'),

  ...Object.fromEntries(
    photos.map((photo) => {
      const [place, thing] = photo.split('/') as [string, string]
      return [`${photo}.jpg`, places[place]!(thing)]
    }),
  ),
}
