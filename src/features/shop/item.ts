import { defineHandOver } from '@/runtime/pages/handOver'
import { $imgAddress } from '@/shell/settings'
import type { ShopGoods, ShopPackage } from './operations'

/** What was tapped in the shop, for the page that shows it. */
export const connectProductInfo = defineHandOver<ShopGoods | ShopPackage>('connect_product_info', { isPublic: true })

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

export function readItem(record: ShopGoods | ShopPackage): Item {
  const { name, price, details } = record
  if ('detailsImg' in record) return { name, picture: $imgAddress + record.detailsImg, price, details, facts: [] }
  const { img, freight, sales_volume, stock } = record
  const facts = [`运费：${freight}`, `销量：${sales_volume}`, `库存：${stock}`]
  return { name, picture: $imgAddress + img, price, details, facts }
}
