/*
 * Maps picture paths to the drawings that stand in for community photos and portraits. The photo
 * names come from the demo posts themselves, so a new photo in a post gets its drawing here
 * without another entry. The folder in a name chooses the scene and the rest says what is shown.
 * This runs as the module loads, so a name that can't be resolved fails then.
 */
import { nineCrops } from '../../../src/features/standards/nineCrops'
import { dish, sign, type Drawing, type Pictures } from '../../pictures/drawings'
import type { Planted } from '../../pictures/growing'
import { crates, field, inField, inGreenhouse } from '../../pictures/landscapes'
import { sickPlant } from '../knowledge/pictures'
import { circlePosts } from './demoCircle'
import { offerPosts } from './demoOffers'
import { questions } from './demoQuestions'

/** Where the growers took their photos: "goods/tomato.jpg" shows tomatoes in crates, "sick/番茄灰霉病.jpg" what ails them. */
const places: Record<string, (thing: string) => Drawing> = {
  goods: crates,
  fields: (crop) => field(crop as Planted),
  // "indoors/greenhouse" names no crop, so it calls for the greenhouse without one.
  indoors: (crop) => (crop === 'greenhouse' ? inGreenhouse() : inGreenhouse(crop as Planted)),
  outdoors: inField,
  sick: (name) => {
    // "番茄叶霉病" starts with 番茄, which leaves 叶霉病 as the ailment. A name that starts with none of the
    // nine crops finds nothing, and taking its name apart throws.
    const { name: crop } = nineCrops.find(({ name: crop }) => name.startsWith(crop))!
    return sickPlant(crop, name.slice(crop.length))
  },
}

const photos = [...circlePosts, ...questions, ...offerPosts].flatMap(({ pictures = [] }) => pictures)

export const pictures: Pictures = {
  // Shares an offer
  'static/icon/timg.png': sign('share-2'),

  // Above the posts of a user without a picture
  'img/shuiguotiandian_108100_11.jpg': field('strawberry'),

  // The growers of other counties
  'wang-haixia.png': dish('woman-farmer-light', 'blue'),
  'liu-changhe.png': dish('man-farmer-light', 'orange'),
  'chen-guiying.png': dish('old-woman-light', 'green'),
  'ma-defu.png': dish('man-bald-light', 'grey'),
  'song-lina.png': dish('woman-light', 'red'),
  'xu-zhigang.png': dish('man-light', 'blue'),
  'yang-chunmei.png': dish('woman-medium-light', 'red'),
  'qu-mingliang.png': dish('man-white-hair-light', 'teal'),
  'guo-xiuqin.png': dish('woman-farmer-medium-light', 'green'),
  'feng-jianshe.png': dish('man-medium-light', 'orange'),
  'dong-xiaoyan.png': dish('woman-light', 'violet'),
  'zhao-zhiqiang.png': dish('man-farmer-medium', 'green'),
  'yu-shoutian.png': dish('old-man-light', 'orange'),
  'han-lijun.png': dish('man-beard-light', 'violet'),

  ...Object.fromEntries(
    photos.map((photo) => {
      const [place, thing] = photo.split('/') as [string, string]
      // Posts may share a photo: the same key then comes up again and the later drawing replaces
      // the earlier one.
      return [`${photo}.jpg`, places[place]!(thing)]
    }),
  ),
}
