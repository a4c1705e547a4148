import { integer, pgTable, text } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** The farms and companies that users run. */
export const enterprises = pgTable('enterprises', {
  /** Those of the demo data stand below 1001. */
  id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
  ownerId: integer()
    .notNull()
    .references(() => users.id, { onDelete: 'cascade' }),
  name: text().notNull(),
})
