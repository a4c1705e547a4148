/*
 * Assigns a drawing to each image path of the wallet, membership and invitation pages. Nearly all
 * entries are built from an icon name by a shared helper, some with a colour; `friends` alone is
 * composed here, on a canvas of 750 by 718. SVG paints in the order of its elements, so the
 * background has to come first, then the pale circles around the middle at x = 375, and the icons
 * last. The background rectangle refers to its fill by the id `ground`, so the two have to keep
 * matching.
 */
import { dish, ground, sign, svg, thing, tile, type Drawing, type Pictures } from '../../pictures/drawings'
import { thingAt } from '../../pictures/icons'

/** Friends who bring each other something. */
const friends: Drawing = () =>
  svg(
    750,
    718,
    ground(['#ff9a3c', '#ffd88a'], 'x2="0" y2="1"'),
    '<rect width="750" height="718" fill="url(#ground)"/>',
    '<g fill="#fff"><circle cx="375" cy="330" r="270" opacity=".14"/><circle cx="375" cy="330" r="190" opacity=".18"/></g>',
    thingAt('man-farmer-medium-light', { x: 150, y: 190, size: 230 }),
    thingAt('woman-farmer-light', { x: 370, y: 190, size: 230 }),
    thingAt('coin', { x: 90, y: 130, size: 76 }),
    thingAt('red-envelope', { x: 590, y: 110, size: 90 }),
    thingAt('beans', { x: 600, y: 330, size: 76 }),
    thingAt('coin', { x: 70, y: 360, size: 60 }),
  )

/**
 * The keys are paths and have to stay exactly as they are asked for, ending included. `friends` is
 * passed uncalled because it is itself a `Drawing`, while the helpers are called here to make one.
 * An icon may serve several paths: the crown stands under five of them, three times as a `thing`
 * and twice as an orange `dish`, and each entry can be changed without touching the others.
 */
export const pictures: Pictures = {
  // The wallet, and how it is filled and emptied
  'my/account/vip.png': thing('crown'),
  'my/account/top-up.png': thing('coin'),
  'my/account/withdrawal.png': thing('money-with-wings'),
  'my/account/WeChat.png': tile('message-circle-more', 'green'),
  'my/account/Paytreasure.png': tile('wallet', 'blue'),
  'my/account/unionpay.png': tile('credit-card', 'red'),
  'my/account/tick.png': sign('check', '#fff'),
  'icon/lan.png': thing('beans'),
  'icon/days.png': thing('spiral-calendar'),

  // Ways to earn something and to spend it
  'image/planting-min.png': dish('seedling', 'green'),
  'image/members-min.png': dish('crown', 'orange'),
  'image/enterprise-min.png': dish('department-store', 'blue'),
  'image/experts-min.png': dish('man-scientist-light', 'teal'),
  'image/The-market-min.png': dish('chart-increasing', 'red'),
  'image/certification-min.png': dish('sports-medal', 'violet'),
  'image/trace-min.png': dish('label', 'teal'),
  'image/Farmers-bean-min.png': dish('beans', 'green'),

  // Membership and what it is good for
  'my/members/crown.png': thing('crown'),
  'my/members/currency.png': thing('coin'),
  'my/members/bean.png': thing('beans'),
  'my/members/planting.png': thing('seedling'),
  'my/members/query.png': thing('handshake'),
  'my/members/market.png': thing('chart-increasing'),
  'my/members/experts.png': thing('man-scientist-light'),
  'my/members/trace.png': thing('label'),
  'my/members/comprehensive.png': thing('magnifying-glass-tilted-left'),
  'my/members/coins.png': thing('money-bag'),
  'my/members/supply.png': thing('shopping-cart'),
  'my/members/management.png': thing('department-store'),
  'my/members/things.png': thing('satellite-antenna'),
  'my/members/successful_hook-min.png': thing('party-popper'),
  'static/icon/season.png': dish('crown', 'orange'),
  'nodataImg/vip-min.png': thing('crown'),

  // Inviting friends
  'nodataImg/friends.png': friends,
  'nodataImg/The_invitation.png': dish('incoming-envelope', 'orange'),
  'nodataImg/Gold_COINS.png': dish('coin', 'orange'),
  'nodataImg/cash.png': dish('yen-banknote', 'red'),
}
