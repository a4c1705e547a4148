import { defineHandOver } from '@/runtime/pages/handOver'
import { $imgAddress } from '@/shell/settings'
import type { ShopGoods, ShopPackage } from './operations'

/** What was tapped in the shop, for the page that shows it. */
export const connectProductInfo = defineHandOver<ShopGoods | ShopPackage>('connect_product_info')

/** What the page of one thing shows, whichever kind it is. */
export interface Item {
  name: string
  /** Its address. */
  picture: string
  price: number | string
  details: string
  /** Only goods are sent and run out. */
  facts: string[]
}

/** The page's query says of which kind the record is: "product" for goods, "pro" for a service. */
export function readItem(mode: string | undefined, record: ShopGoods | ShopPackage | undefined): Item | undefined {
  if (!record) return undefined
  const { price, details } = record
  if (mode === 'product') {
    const { name, img, freight, sales_volume, stock } = record as ShopGoods
    return {
      name,
      picture: $imgAddress + img,
      price,
      details,
      facts: [`运费：${freight}`, `销量：${sales_volume}`, `库存：${stock}`],
    }
  }
  if (mode === 'pro') {
    const { setmealName, detailsImg } = record as ShopPackage
    return { name: setmealName, picture: $imgAddress + detailsImg, price, details, facts: [] }
  }
  return undefined
}
