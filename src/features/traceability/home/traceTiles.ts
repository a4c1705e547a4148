/*
 * Lists the tiles of a bar that leads through the traceability pages. Each has a label and a
 * picture from the image host, and all but the first name the page that they open.
 */
import type { BarTile } from '@/components/TileBar.vue'
import { $imgAddress } from '@/shell/settings'

const icon = (name: string) => `${$imgAddress}/traceability/${name}.png`

/** The pages about traceability, beginning with its home. */
export const traceTiles: BarTile[] = [
  { name: '概览', icon: icon('overview') },
  { name: '追溯码', icon: icon('codes'), page: '/pages/plant/product/traceCodeRecord/traceCodeRecord' },
  { name: '配置', icon: icon('settings'), page: '/pages/plant/product/traceCodeManage/traceCodeManage' },
  { name: '反馈', icon: icon('messages'), page: '/pages/plant/product/traceCodeNotic/traceCodeNotic' },
  { name: '订单', icon: icon('orders'), page: '/pages/plant/product/traceCodePurchase/traceCodePurchase' },
]
