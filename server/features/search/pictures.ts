/*
 * Supplies the pictures for the search feature, each under the path it is asked for by. Shared
 * helpers make them from a named motif, some with a colour, while the card for standards is drawn
 * here as an SVG with a gradient and a faint wave.
 */
import { dish, sign, svg, thing, type Drawing, type Pictures } from '../../pictures/drawings'

/**
 * Shared by the signs that stand among the results, so they change colour together.
 */
const theme = '#127a67'

/** Stands under a standard's name. */
const standardCard: Drawing = () =>
  svg(
    200,
    174,
    '<linearGradient id="ground" x2="0" y2="1"><stop stop-color="#fff"/><stop offset="1" stop-color="#d9f3e6"/></linearGradient>',
    '<rect width="200" height="174" fill="url(#ground)"/>',
    '<path fill="#20d3b3" opacity=".18" d="M0 150c50-26 90-20 130-6 26 8 48 6 70-4v34H0z"/>',
  )

/**
 * The keys must match the requested paths exactly. standardCard is handed over uncalled, being a
 * Drawing itself.
 */
export const pictures: Pictures = {
  'static/icon/icon_search.png': sign('search'),
  'guide/The_robot.png': thing('robot'),

  // What can be searched by itself
  'nodataImg/icon_circle.png': dish('speech-balloon', 'teal'),
  'nodataImg/icon_price.png': dish('chart-increasing', 'red'),
  'nodataImg/icon_channel.png': dish('handshake', 'orange'),
  'nodataImg/icon_standard.png': dish('clipboard', 'green'),
  'nodataImg/icon_technique.png': dish('open-book', 'teal'),
  'nodataImg/icon_supply.png': dish('package', 'orange'),
  'nodataImg/icon_disease.png': dish('bug', 'red'),
  'nodataImg/icon_market.png': dish('convenience-store', 'blue'),

  // Among what was found
  'static/icon/Agricultural_technique.png': sign('book-open', theme),
  'static/icon/Question_and_answer.png': sign('message-circle-question-mark', theme),
  'e1a0c9f4b1104ab0a99b38893d7cfc2c.png': dish('speech-balloon', 'grey'),
  'image/The_shape_of.png': standardCard,
}
