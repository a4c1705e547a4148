/*
 * Lists the tiles of the directory's bar; the first has no page because it stands for the
 * directory itself.
 */
import type { BarTile } from '@/components/TileBar.vue'
import { $imgAddress } from '@/shell/settings'

/**
 * Takes a path without its ending: 'chanel/daishou' becomes `chanel/daishou.png` below the image
 * address.
 */
const icon = (name: string) => `${$imgAddress}/${name}.png`

/** What belongs to the directory, which is the first of them. */
export const directoryTiles: BarTile[] = [
  { name: '查渠道', icon: icon('nodataImg/qudao-min') },
  {
    name: '我的收藏',
    icon: icon('nodataImg/favorite-min'),
    page: '/pages/services/search/Mycollection/Mycollection',
  },
  { name: '浏览记录', icon: icon('nodataImg/a169-min'), page: '/pages/services/search/browse/browse' },
  { name: '代售查询', icon: icon('chanel/daishou'), page: '/pages/services/search/substitutesale/substitute' },
]
