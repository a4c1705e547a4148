import { integer, pgTable, text, timestamp, unique } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** What each user searched for. A tag names the place in the app that keeps a history of its own. */
export const searchTerms = pgTable(
  'search_terms',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    tag: text().notNull(),
    content: text().notNull(),
    searchedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [unique().on(table.userId, table.tag, table.content)],
)
