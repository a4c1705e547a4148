/*
 * Gives the drawings for the picture paths of the dealer and consignment pages. Most come from
 * helpers shared with other features; the cards behind text and the seal are put together here
 * from SVG shapes.
 */
import { ground, sign, svg, thing, type Drawing, type Pictures } from '../../pictures/drawings'
import { poster } from '../../pictures/landscapes'

const theme = '#127a67'

/** Lies behind white text, and is dark enough for it. */
const card =
  (light: string, dark: string): Drawing =>
  () =>
    svg(
      240,
      240,
      ground([light, dark]),
      '<rect width="240" height="240" fill="url(#ground)"/>',
      '<g fill="#fff"><circle cx="196" cy="40" r="84" opacity=".07"/><circle cx="30" cy="220" r="70" opacity=".06"/></g>',
    )

/** White words stand on it. */
const seal = () =>
  svg(
    160,
    160,
    '<circle cx="80" cy="80" r="76" fill="#c93035"/>',
    '<circle cx="80" cy="80" r="66" fill="none" stroke="#fff" stroke-width="3" stroke-dasharray="8 5"/>',
  )

/**
 * The keys are the paths under which the pictures are asked for. card is called with its two
 * colours and returns the function that draws, while seal is such a function already and is passed
 * without a call.
 */
export const pictures: Pictures = {
  // The directory
  'image/banner_1.png': card('#178a74', '#0d5648'),
  'image/banner_2.png': card('#1a7f9b', '#0c4a5e'),
  'nodataImg/qudao-min.png': sign('store', theme),
  'nodataImg/favorite-min.png': sign('star'),
  'nodataImg/a169-min.png': sign('clock'),
  'chanel/daishou.png': sign('hand-coins'),
  'icon/youzhipifa.png': thing('convenience-store'),
  'image/details_banner2.png': card('#1a7f9b', '#0c4a5e'),

  // What is to be sold
  'image/sell_banner.png': poster('代卖服务', 'orange', 'tomato'),
  'image/icon_seal.png': seal,
}
