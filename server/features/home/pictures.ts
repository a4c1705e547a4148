/*
 * Builds one map from picture path to drawing. Discover cards and articles bring their own
 * drawings, the head pictures take theirs from a table by kind and place, and the rest are written
 * out by hand. The paths come from the same helpers and lists that name the pictures elsewhere, so
 * a renamed card, article or head picture changes its key here too. The handwritten keys have no
 * such tie and must be kept in step by hand. Nothing here is computed on request: the map is
 * complete once the module has loaded.
 */
import { headPicture, headPictures } from '../../../src/features/home/articles'
import { dish, thing, tile, type Drawing, type Pictures } from '../../pictures/drawings'
import { field, greenhouse, inGreenhouse, poster } from '../../pictures/landscapes'
import { articlePicture, everyArticle } from './articles/all'
import { cardPicture, discoverCards } from './discover'

/** What stands over the lists of each kind, in turn. Seedlings go with an article on any crop. */
const heads: Record<keyof typeof headPictures, Drawing[]> = {
  tj: [greenhouse, field('seedling'), inGreenhouse('seedling')],
  ddny: [field('leafy-green'), field('carrot'), field('tomato')],
  nyqy: [inGreenhouse('leafy-green'), greenhouse, inGreenhouse('strawberry')],
  technical: [inGreenhouse('seedling'), field('seedling'), greenhouse],
  xpz: [field('seedling'), inGreenhouse('seedling'), greenhouse],
  policy: [field('wheat'), field('ear-of-corn'), field('sunflower')],
}

/**
 * Later entries win where two keys are equal, so a handwritten one would replace a card's, an
 * article's or a head's. Card and head paths lose their first character, while article paths are
 * used as they are. An article without a picture gives an empty list, which flatMap drops. Heads
 * pair by position: the first name under tj gets greenhouse, the second field('seedling'), the
 * third inGreenhouse('seedling'). Each kind has three drawings, and a fourth name would get
 * undefined without a type error because of the "!", so add a drawing along with a name.
 */
export const pictures: Pictures = {
  ...Object.fromEntries(discoverCards.map(({ article, picture }) => [cardPicture(article).slice(1), picture])),
  ...Object.fromEntries(
    everyArticle.flatMap(({ name, picture }) => (picture ? [[articlePicture(name), picture]] : [])),
  ),
  ...Object.fromEntries(
    Object.entries(headPictures).flatMap(([kind, names]) =>
      names.map((name, place) => [headPicture(name).slice(1), heads[kind as keyof typeof heads][place]!]),
    ),
  ),

  'icon/Hot.png': thing('fire'),

  // The topics
  'news/frontier.png': tile('radar', 'blue'),
  'news/varieties.png': tile('sprout', 'green'),
  'news/orders.png': tile('handshake', 'orange'),
  'news/policies.png': tile('landmark', 'violet'),

  // The services that most people come for
  'services/memo.png': thing('memo'),
  'services/chart.png': thing('chart-increasing'),
  'services/camera.png': thing('camera-with-flash'),
  'services/greenhouse.png': thing('greenhouse'),
  'services/invitation.png': poster('邀请朋友得岚币', 'orange', 'red-envelope'),

  // Those of a farm and its business
  'services/products.png': dish('tomato', 'green'),
  'services/standards.png': dish('clipboard', 'green'),
  'services/plots.png': dish('world-map', 'green'),
  'services/tasks.png': dish('spiral-calendar', 'green'),
  'services/tracing.png': dish('label', 'teal'),
  'services/abacus.png': dish('abacus', 'orange'),
  'services/truck.png': dish('delivery-truck', 'blue'),
  'services/enterprise.png': dish('department-store', 'blue'),
  'services/dealers.png': dish('handshake', 'orange'),
  'services/projects.png': dish('sheaf-of-rice', 'orange'),
  'services/shop.png': dish('shopping-cart', 'teal'),
  'services/all.png': dish('toolbox', 'violet'),

  // What there is to read and to look up
  'services/notices.png': dish('loudspeaker', 'red'),
  'services/prices.png': dish('chart-increasing', 'red'),
  'services/subscriptions.png': dish('bell', 'orange'),
  'services/markets.png': dish('convenience-store', 'blue'),
  'services/seeds.png': dish('seedling', 'green'),
  'services/fertilisers.png': dish('bucket', 'orange'),
  'services/pesticides.png': dish('lotion-bottle', 'blue'),
  'services/policies.png': dish('classical-building', 'violet'),
  'services/techniques.png': dish('open-book', 'teal'),
  'services/crops.png': dish('ear-of-corn', 'green'),
  'services/symptoms.png': dish('bug', 'red'),
  'services/enterprises.png': dish('factory', 'blue'),
  'services/search.png': dish('magnifying-glass-tilted-left', 'teal'),
  'services/voice.png': dish('studio-microphone', 'violet'),

  // Experts, and what belongs to members
  'services/fruit-trees.png': dish('red-apple', 'red'),
  'services/vegetables.png': dish('leafy-green', 'green'),
  'services/plant-protection.png': dish('bug', 'orange'),
  'services/soil.png': dish('worm', 'red'),
  'services/community.png': dish('speech-balloon', 'teal'),
  'services/membership.png': dish('crown', 'orange'),
  'services/account.png': dish('coin', 'orange'),
}
