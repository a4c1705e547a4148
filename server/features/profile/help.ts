/*
 * Answers two requests from the same help articles. Notices are searched by title, paged and
 * turned into HTML, while device topics come all at once with their text as stored.
 */
import { and, eq, sql } from 'drizzle-orm'
import { marked } from 'marked'
import { listDeviceHelpTopics, listHelpNotices } from '../../../src/features/profile/operations'
import { dateText } from '../../../src/shell/dates'
import { answer, wholeNumber } from '../../answer'
import { shared } from '../../own'
import { articles } from '../home/tables'
import { holds } from '../search/finders'

const pageSize = 10
const isHelp = eq(articles.channel, 'help')

export const helpAnswers = [
  answer(listHelpNotices, async ({ fields, db }) => {
    // Sorted by id, so that pages don't overlap. Page 3 skips 20 articles; a page below 1 is
    // treated as the first, since a negative offset would fail.
    const found = await shared(db)
      .select()
      .from(articles)
      .where(and(isHelp, holds(fields.title.trim())(sql`${articles.title}`)))
      .orderBy(articles.id)
      .limit(pageSize)
      .offset((Math.max(1, wholeNumber(fields.pageIndex)) - 1) * pageSize)
    // With `async: false`, `marked` returns the HTML itself, not a promise.
    return {
      myhelp: found.map(({ title, text, releasedAt }) => ({
        title,
        sendDate: dateText(releasedAt),
        content: marked.parse(text, { async: false }),
        product_name: '稷岚云',
      })),
    }
  }),

  answer(listDeviceHelpTopics, async ({ db }) => ({
    firstList: await shared(db)
      .select({ title: articles.title, content: articles.text })
      .from(articles)
      .where(isHelp)
      .orderBy(articles.id),
  })),
]
