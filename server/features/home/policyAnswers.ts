/*
 * Answers listPolicies from the shared articles whose channel is one of the policy channels. The
 * database sorts them by release and hands over 500 at most. Each row is then renamed for the
 * client: source goes out as department, text as content, and releasedAt twice, as a date and as a
 * date with time.
 */
import { desc, inArray } from 'drizzle-orm'
import { articleChannels } from '../../../src/features/home/operations'
import { listPolicies } from '../../../src/features/home/policies/operations'
import { dateText, dateTimeText } from '../../../src/shell/dates'
import { answer, rowsBefore } from '../../answer'
import { shared } from '../../own'
import { searchArticles } from './searchArticles'
import { articles } from './tables'

const pageSize = 10

export const policyAnswers = [
  answer(listPolicies, async ({ fields, db }) => {
    // This only builds the query; it runs when it is awaited below, after the order and the limit
    // are added.
    const policies = shared(db).select().from(articles).where(inArray(articles.channel, articleChannels.policy))
    const start = rowsBefore(fields.pageIndex, pageSize, 1)
    return searchArticles(await policies.orderBy(desc(articles.releasedAt), articles.id).limit(500), fields.title)
      .slice(start, start + pageSize)
      .map(({ id, title, source, text, releasedAt }) => ({
        ...{ id, title, department: source, content: text },
        ...{ showDate: dateText(releasedAt), sendDate: dateTimeText(releasedAt) },
      }))
  }),
]
