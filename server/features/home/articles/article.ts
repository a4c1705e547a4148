import type { Crop } from '../../../pictures/crops'
import type { Drawing } from '../../../pictures/drawings'
import type { ArticleChannel } from '../../../../src/features/home/operations'

/** An article as its author writes it. */
export interface Article {
  /** Names it and its picture for good; a changed title is still the same article's. */
  name: string
  channel: ArticleChannel
  /** Missing where it speaks of no crop in particular. */
  crop?: Crop
  title: string
  /** Who issued what it explains. */
  source?: string
  /** How long it has been out on the day that a database gets it. */
  daysAgo: number
  /** Missing where nothing shows it. */
  picture?: Drawing
  /** Markdown. */
  text: string
}
