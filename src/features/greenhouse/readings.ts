import { readDateTime } from '@/shell/dates'
import type { GreenhouseReading } from './operations'

/** One reading as a tile shows it. */
export interface ReadingTile {
  title: string
  value: string | number
  unit: string
  /** A picture of the image host. */
  icon: string
}

interface TileKind extends Omit<ReadingTile, 'value'> {
  key: keyof GreenhouseReading
}

const tiles: TileKind[] = [
  { key: 'awd', title: '空气温度', unit: '℃', icon: '/image/inside_wd.png' },
  { key: 'asd', title: '空气湿度', unit: '%', icon: '/image/inside_sd.png' },
  { key: 'co2', title: '二氧化碳', unit: 'ppm', icon: '/image/inside_trsd.png' },
  { key: 'sun', title: '光照', unit: 'lux', icon: '/image/inside_gzd.png' },
  { key: 'lwd', title: '土壤温度', unit: '℃', icon: '/image/inside_qy.png' },
  { key: 'lsd', title: '土壤湿度', unit: '%', icon: '/image/inside_eyht.png' },
]

/** The older pages have names, units and an order of their own. */
export const olderTiles: TileKind[] = [
  { key: 'awd', title: '空气温度', unit: '℃', icon: '/image/inside_wd.png' },
  { key: 'asd', title: '空气湿度', unit: '%RH', icon: '/image/inside_sd.png' },
  { key: 'lwd', title: '土壤温度', unit: '℃', icon: '/image/inside_qy.png' },
  { key: 'lsd', title: '土壤湿度', unit: '%RH', icon: '/image/inside_eyht.png' },
  { key: 'sun', title: '光照强度', unit: 'Lux', icon: '/image/inside_gzd.png' },
  { key: 'co2', title: '二氧化碳', unit: 'ppm', icon: '/image/inside_trsd.png' },
]

export const tilesOf = (reading: GreenhouseReading, kinds = tiles): ReadingTile[] =>
  kinds.map(({ key, ...tile }) => ({ ...tile, value: reading[key] }))

const spans = [
  { name: '年前', seconds: 365 * 86_400 },
  { name: '月前', seconds: 30 * 86_400 },
  { name: '天前', seconds: 86_400 },
  { name: '小时前', seconds: 3600 },
  { name: '分钟前', seconds: 60 },
  { name: '秒前', seconds: 1 },
]

/** How old a reading is; nothing for a time that can't be read or lies ten years back. */
export function ageText(datetime: string, now = Date.now()): string {
  const age = Math.floor((now - readDateTime(datetime).valueOf()) / 1000)
  if (age <= 0) return '刚刚'
  const span = spans.find(({ seconds }) => age >= seconds)
  if (!span || age >= 10 * spans[0]!.seconds) return ''
  return Math.floor(age / span.seconds) + span.name
}
