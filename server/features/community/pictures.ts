import { dish, type Drawing, type Pictures } from '../../pictures/drawings'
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
  // Above the posts of somebody who has no picture
  'img/shuiguotiandian_108100_11.jpg': field('strawberry'),

  // The growers of other counties
  'wang-haixia.png': dish('woman-medium-light', 'red'),
  'liu-changhe.png': dish('man-farmer-medium-light', 'orange'),
  'chen-guiying.png': dish('old-woman-light', 'green'),
  'ma-defu.png': dish('man-medium-light', 'grey'),
  'song-lina.png': dish('woman-light', 'violet'),
  'xu-zhigang.png': dish('man-light', 'blue'),

  ...Object.fromEntries(
    photos.map((photo) => {
      const [place, thing] = photo.split('/') as [string, string]
      return [`${photo}.jpg`, places[place]!(thing)]
    }),
  ),
}
