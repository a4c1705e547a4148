/*
 * Draws the pictures of the farm work pages as SVG and lists them under the paths by which the app
 * asks for them. The panel and the button are drawn here, the others come from shared helpers.
 */
import { darkTints, dish, ground, nothingHere, svg, type Pictures } from '../../pictures/drawings'
import { thingAt } from '../../pictures/icons'

/** The ground of the panel that congratulates, with confetti on it. */
const congratulation = () =>
  svg(
    536,
    508,
    ground(darkTints.teal, 'x2="0" y2="1"'),
    '<rect width="536" height="508" fill="url(#ground)"/>',
    '<g fill="#fff"><circle cx="470" cy="70" r="110" opacity=".1"/><circle cx="40" cy="430" r="130" opacity=".08"/></g>',
    thingAt('sparkles', { x: 44, y: 96, size: 56 }),
    thingAt('four-leaf-clover', { x: 436, y: 104, size: 48 }),
  )

const button = () => svg(200, 88, '<rect width="200" height="88" rx="44" fill="#fff"/>')

/**
 * The two local drawings are entered as functions, not called, so they are drawn on demand.
 */
export const pictures: Pictures = {
  'icon/dikuaiguanli.png': dish('tractor', 'green'),
  'icon/xiaolan.png': nothingHere('seedling'),
  'nodataImg/blue_background.png': congratulation,
  'nodataImg/Click_on_the_button.png': button,
}
