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
  /** The day of each year on which it comes out, such as "03-20". */
  on?: string
  /** It comes out so many days before each 春节. */
  beforeFestival?: number
  /** Without either, how long it has been out on 2 January: of each year what belongs to winter, of the first the rest. */
  daysAgo?: number
  /** Missing where nothing shows it. */
  picture?: Drawing
  /** Markdown. */
  text: string
}
