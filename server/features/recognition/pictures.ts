/*
 * Draws the sample pictures for taking a photo, by file name, out of the same few parts. Two
 * library drawings of grape diseases serve either as they are or set into a garden scene as an
 * embedded image. Each entry is a function that returns SVG, so shapes given as functions are
 * drawn when the picture is asked for.
 */
import { svg, type Drawing, type Pictures } from '../../pictures/drawings'
import { thingAt } from '../../pictures/icons'
import { entryPicture } from '../knowledge/library'
import { pictures as known } from '../knowledge/pictures'

/**
 * The key must exist in the library's pictures: the exclamation mark merely quiets the type check,
 * and a missing drawing would fail when it is called.
 */
const leaf = known[entryPicture('葡萄', '褐斑病')]!
const fruit = known[entryPicture('葡萄', '炭疽病')]!

/** A drawing within another one, such as a photo on a screen or seen through a bad lens. */
const within = (place: string, drawing: Drawing) =>
  `<image ${place} href="data:image/svg+xml;base64,${Buffer.from(drawing()).toString('base64')}"/>`

const garden = '<rect width="400" height="400" fill="#2f6b45"/><path fill="#8a6a45" d="M0 290h400v110H0z"/>'
/**
 * Later shapes cover earlier ones, and the garden lies beneath them all.
 */
const scene =
  (...shapes: (string | (() => string))[]): Drawing =>
  () =>
    svg(400, 400, garden, ...shapes.map((shape) => (typeof shape === 'string' ? shape : shape())))

/**
 * Place and size decide how near the leaf seems. At a width of 80 it fills a fifth of the 400 px
 * scene; at 2000 from x = -900, just its part from 900 to 1300 is seen.
 */
export const pictures: Pictures = {
  // How to take a photo, and how not to
  'bhphoto/icon_dw.png': scene(() => thingAt('dog', { x: 90, y: 130, size: 220 })),
  'bhphoto/icon_rw.png': scene(() => thingAt('farmer-light', { x: 80, y: 110, size: 240 })),
  'bhphoto/icon_pt.png': fruit,
  'bhphoto/icon_ty.png': scene(() => within('x="150" y="220" width="80" height="60"', leaf)),
  'bhphoto/icon_tj.png': scene(() => within('x="-900" y="-620" width="2000" height="1500"', leaf)),
  'bhphoto/icon_qx.png': leaf,
  'bhphoto/icon_mh.png': scene(
    '<filter id="blurred"><feGaussianBlur stdDeviation="14"/></filter>',
    () => `<g filter="url(#blurred)">${within('x="-70" width="540" height="400"', leaf)}</g>`,
  ),
  'bhphoto/icon_xsq1.png': scene(
    '<rect x="30" y="70" width="340" height="230" rx="14" fill="#1c2422"/><path fill="#1c2422" d="M180 300h40v40h50v16H130v-16h50z"/>',
    () => within('x="46" y="86" width="308" height="198" preserveAspectRatio="xMidYMid slice"', leaf),
  ),
  'bhphoto/icon_sz1.png': leaf,
  'bhphoto/icon_sf.png': leaf,
  'bhphoto/icon_zq.png': fruit,
}
