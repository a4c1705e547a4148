/*
 * Reads one page of posts, newest first, and groups them by their calendar day for a timeline.
 * Paging counts posts and not days, so a day with many posts can go on in the next page's first
 * group.
 */
import { desc, type SQL } from 'drizzle-orm'
import { groupBy } from '../../../src/components/timeline'
import type { DayGroup } from '../../../src/features/experts/operations'
import { dateText, shanghai } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import { rowsBefore } from '../../fields'
import type { Database } from '../../database'
import { posts } from './tables'

/** A page of posts, such as those of one author, by the days on which they were written. */
export async function readDays(
  db: Database,
  which: SQL | undefined,
  pageIndex: string,
  pageSize = 6,
): Promise<DayGroup[]> {
  // The id decides between posts of the same moment; without it they could change places between
  // two pages.
  const found = await db
    .select()
    .from(posts)
    .where(which)
    .orderBy(desc(posts.createdAt), desc(posts.id))
    .limit(pageSize)
    .offset(rowsBefore(pageIndex, pageSize, 0))

  return groupBy(found, ({ createdAt }) => dateText(createdAt)).map(({ entries }) => {
    const day = shanghai(entries[0]!.createdAt)
    // `month()` counts from zero, so January's 0 becomes 1.
    return { day: day.date(), month: day.month() + 1, list: entries.map(inShort) }
  })
}

function inShort({ id, text, pictures }: typeof posts.$inferSelect) {
  const names = pictureNames(pictures)
  // At most four names are sent, but `sfm` counts all: seven pictures give four names and 7.
  return { id: String(id), pic: names.slice(0, 4).join(','), sfm: names.length, remarks: text }
}
