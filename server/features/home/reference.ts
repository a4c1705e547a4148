/*
 * Writes the articles that ship with the code into the table and dates them by the calendar. Both
 * ways in go through writeArticles: fill also removes rows that are no longer among them, while
 * keepArticles only brings them up to date, once a day, when somebody reads. The variable dated,
 * held in the memory of this process, lets requests share one such run.
 */
import { isNull } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { keep, removeOthers } from '../../references'
import { catchUp } from '../../runHandler'
import { products } from '../standards/tables'
import { articlePicture, everyArticle } from './articles/all'
import { releasedOn, withFestival } from './articles/calendar'
import { articles } from './tables'

export const fill = async (db: Database) => removeOthers(db, articles, await writeArticles(db))

async function writeArticles(db: Database) {
  // Only crops without an owner count, so a user's own product of the same name is never linked to
  // an article.
  const crops = await db.select({ id: products.id, name: products.name }).from(products).where(isNull(products.ownerId))
  // Release dates already in the table, by article name, so that writing the rows again does not
  // move them.
  const known = new Map((await db.select().from(articles)).map(({ name, releasedAt }) => [name, releasedAt]))
  // One start of day in Shanghai time serves all rows, so a run that passes midnight still dates
  // them alike.
  const today = shanghai().startOf('day')
  const rows = everyArticle.map((article) => {
    const { name, picture, channel, crop, title, source = '', daysAgo = 0, text } = article
    // A date from the calendar goes first, then the one already stored, and only a new article
    // counts back from today. With daysAgo 3, an article first written on the 10th gets the 7th;
    // on the 11th the stored 7th is found and stays, where counting again would give the 8th.
    const releasedAt = releasedOn(article, today) ?? shanghai(known.get(name) ?? today.subtract(daysAgo, 'day'))
    return {
      name,
      channel,
      productId: crops.find((product) => product.name === crop)?.id,
      title,
      source,
      picture: picture ? articlePicture(name) : '',
      text: withFestival(text.trim(), releasedAt),
      releasedAt: releasedAt.toDate(),
    }
  })
  // Rows are matched by name, not by title or id, so a title can change while the article stays
  // the same row.
  return keep(db, articles, [articles.name], rows)
}

/**
 * The day for which this process last started the dating, with the promise of that run; undefined
 * before the first run and after a failed one.
 */
let dated: { day: string; isDone: Promise<unknown> } | undefined

/** Articles follow the calendar: the first request for one on a day has them dated anew, and others wait for that. */
export async function keepArticles(db: Database) {
  const day = dateText()
  // The promise is stored without awaiting it first, so requests that arrive meanwhile see the
  // same day and wait for the same run instead of starting their own.
  if (dated?.day !== day) dated = { day, isDone: catchUp(db, writeArticles) }
  try {
    await dated.isDone
  } catch (error) {
    // Forgetting the failed run lets the next request try again; a kept rejection would fail all
    // requests until the day changed.
    dated = undefined
    throw error
  }
}
