import { ground, sign, svg, type Pictures } from '../../pictures/drawings'
import { greenhouse } from '../../pictures/landscapes'

/** Lies behind white text, and is dark enough for it. */
const banner = () =>
  svg(
    702,
    291,
    ground(['#178a74', '#0d5648']),
    '<rect width="702" height="291" fill="url(#ground)"/>',
    '<g fill="#fff"><circle cx="600" cy="60" r="150" opacity=".06"/><circle cx="600" cy="60" r="90" opacity=".07"/></g>',
  )

export const pictures: Pictures = {
  'traceability/banner.png': banner,

  'traceability/field.png': greenhouse,

  // The bar at the bottom: its own page marked, the others plain
  'traceability/overview.png': sign('layout-dashboard', '#127a67'),
  'traceability/codes.png': sign('qr-code'),
  'traceability/settings.png': sign('sliders-horizontal'),
  'traceability/messages.png': sign('message-square-text'),
  'traceability/orders.png': sign('package'),
}
