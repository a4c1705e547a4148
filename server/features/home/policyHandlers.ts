/*
 * Handles listPolicies: the database gives the newest policies, searchArticles picks and orders
 * one page of them in memory, and the rows are renamed to the fields that the client reads.
 */
import { desc, inArray } from 'drizzle-orm'
import { articleChannels } from '../../../src/features/home/operations'
import { listPolicies } from '../../../src/features/home/policies/operations'
import { dateText, dateTimeText } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { shared } from '../../own'
import { searchArticles } from './searchArticles'
import { articles } from './tables'

export const policyHandlers = [
  handle(listPolicies, async ({ fields, db }) => {
    const policies = shared(db).select().from(articles).where(inArray(articles.channel, articleChannels.policy))
    // The limit comes before the search, so words are looked for in the 500 newest policies only.
    // The id settles the order of policies released at the same moment, which keeps pages steady
    // between requests.
    const all = await policies.orderBy(desc(articles.releasedAt), articles.id).limit(500)
    // At most 10 rows come back. Without a word they stay newest first; with words, better matches
    // come first, and equal ones keep the order of the query because the sort is stable.
    return searchArticles(all, fields).map(({ id, title, source, text, releasedAt }) => ({
      id,
      title,
      department: source,
      showDate: dateText(releasedAt),
      sendDate: dateTimeText(releasedAt),
      content: text,
    }))
  }),
]
