/*
 * Draws the pictures of markets and of goods that aren't crops, and names the path of each. A
 * market's first three goods decide both its path and its drawing, so whoever stores a path from
 * marketPicture finds it again as a key of the pictures.
 */
import { crops } from '../../pictures/crops'
import { dish, ground, sign, svg, type Drawing, type Pictures } from '../../pictures/drawings'
import { thingAt } from '../../pictures/icons'
import { banner } from '../../pictures/landscapes'
import { demoMarkets, type DemoMarket } from './demoMarkets'
import { otherGoods } from './goods'

const icons: Record<string, string> = { ...crops, ...otherGoods.水产品, ...otherGoods.畜产品 }

/** The catalogue's name of a picture for what isn't a crop. */
export const goodsPicture = (icon: string) => `upload/catalogue/products/pictures/${icon}.png`

/** What stands in front in a market's picture. */
const shownAt = ({ grown }: DemoMarket) =>
  grown
    .split(' ')
    .slice(0, 3)
    .map((name) => icons[name]!)

/**
 * Each of the first three goods needs an entry in icons, or the path would contain "undefined".
 * Markets with the same three in the same order share one picture.
 */
export const marketPicture = (market: DemoMarket) => `upload/catalogue/markets/${shownAt(market).join('_')}.png`

/** Crates in front of a hall. */
const hall =
  (goods: string[]): Drawing =>
  () =>
    svg(
      400,
      300,
      ground(['#bfe9ff', '#f2fbff'], 'x2="0" y2="1"'),
      '<rect width="400" height="300" fill="url(#ground)"/><path fill="#d9cfc0" d="M0 226h400v74H0z"/>',
      '<path fill="#f6f3ee" d="M28 104h344v126H28z"/><path fill="#20b79b" d="M12 108 200 36l188 72v16H12z"/>',
      '<path fill="#5f6a67" d="M62 146h80v84H62zM160 146h80v84h-80zM258 146h80v84h-80z"/>',
      ...goods.map((name, place) => {
        // Crates are 112 wide and start at 22, 144 and 266, so three of them end at 378 of the
        // 400.
        const x = 22 + place * 122
        // The middle piece sits 10 higher than its neighbours, at 176 instead of 186. The crate is
        // painted after the pile and hides its lower edge, from 228 down.
        const pile = [0, 1, 2].map((piece) => thingAt(name, { x: x + piece * 32, y: 186 - (piece % 2) * 10, size: 52 }))
        return `${pile.join('')}<path fill="#c98f4e" d="M${x} 228h112v44H${x}z"/><path stroke="#8f5f2b" stroke-width="3" d="M${x} 243h112M${x} 257h112"/>`
      }),
    )

export const pictures: Pictures = {
  // The market home's tiles, of which it is the first itself
  'market/prices.png': sign('chart-line', '#20d3b3'),
  'market/regions.png': sign('map'),
  'market/markets.png': sign('store'),
  'market/intro.png': banner('teal', 'basket', 'delivery-truck'),

  ...Object.fromEntries(demoMarkets.map((market) => [marketPicture(market), hall(shownAt(market))])),
  ...Object.fromEntries(
    Object.values(otherGoods).flatMap((goods) =>
      Object.values(goods).map((icon) => [goodsPicture(icon), dish(icon, 'blue')]),
    ),
  ),
}
