import type { GreenhouseReading } from './operations'

/** One reading as a tile shows it. */
export interface ReadingTile {
  title: string
  value: string | number
  unit: string
  /** A picture of the image host. */
  icon: string
}

const icons = { awd: 'wd', asd: 'sd', lwd: 'qy', lsd: 'eyht', sun: 'gzd', co2: 'trsd' }

interface TileKind {
  key: keyof typeof icons
  title: string
  unit: string
}

const tiles: TileKind[] = [
  { key: 'awd', title: '空气温度', unit: '℃' },
  { key: 'asd', title: '空气湿度', unit: '%' },
  { key: 'co2', title: '二氧化碳', unit: 'ppm' },
  { key: 'sun', title: '光照', unit: 'lux' },
  { key: 'lwd', title: '土壤温度', unit: '℃' },
  { key: 'lsd', title: '土壤湿度', unit: '%' },
]

/** The older pages have names, units and an order of their own. */
export const olderTiles: TileKind[] = [
  { key: 'awd', title: '空气温度', unit: '℃' },
  { key: 'asd', title: '空气湿度', unit: '%RH' },
  { key: 'lwd', title: '土壤温度', unit: '℃' },
  { key: 'lsd', title: '土壤湿度', unit: '%RH' },
  { key: 'sun', title: '光照强度', unit: 'Lux' },
  { key: 'co2', title: '二氧化碳', unit: 'ppm' },
]

export const tilesOf = (reading: GreenhouseReading, kinds = tiles): ReadingTile[] =>
  kinds.map(({ key, title, unit }) => ({ title, unit, value: reading[key], icon: `/image/inside_${icons[key]}.png` }))
