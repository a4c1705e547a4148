/*
 * Keeps a history of search terms for each user and tag: it records a term, lists the terms newest
 * first and clears them.
 */
import { desc, eq } from 'drizzle-orm'
import { clearSearchHistory, loadSearchHistory, recordSearchTerm } from '../../../src/features/search/operations'
import { answer, Refusal } from '../../answer'
import { own } from '../../own'
import { searchTerms } from './tables'

export const answers = [
  answer(recordSearchTerm, async ({ fields, user, db }) => {
    const { business_tag: tag, content } = fields
    // Nobody searches for a whole page of text, and the table's key has no room for one.
    if (!content || content.length > 200 || tag.length > 50) throw new Refusal(0, '请输入有效内容')
    // A term searched again only gets a new time, so it moves to the top instead of standing there
    // twice. The conflict is on user, tag and content together.
    const searchedAt = new Date()
    await db
      .insert(searchTerms)
      .values({ userId: user, tag, content, searchedAt })
      .onConflictDoUpdate({ target: [searchTerms.userId, searchTerms.tag, searchTerms.content], set: { searchedAt } })
    return ''
  }),

  answer(loadSearchHistory, async ({ fields, user, db }) => {
    const { content, tag, searchedAt } = searchTerms
    const found = await own(db, user, searchTerms).select({ content }, eq(tag, fields.tag)).orderBy(desc(searchedAt))
    // An empty history is sent as an empty text and not as an empty list.
    return found.length ? found : ''
  }),

  answer(clearSearchHistory, async ({ fields, user, db }) => {
    await own(db, user, searchTerms).remove(eq(searchTerms.tag, fields.tag))
    return ''
  }),
]
