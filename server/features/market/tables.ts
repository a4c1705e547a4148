import { integer, pgTable, primaryKey, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

const owner = () =>
  integer()
    .notNull()
    .references(() => users.id, { onDelete: 'cascade' })

/** Whose prices a user follows. Products go by their name in the catalogue. */
export const quoteSubscriptions = pgTable(
  'quote_subscriptions',
  { userId: owner(), product: text().notNull(), since: timestamp({ withTimezone: true }).notNull() },
  (table) => [primaryKey({ columns: [table.userId, table.product] })],
)

/** Whose prices a user looked at, and when last. */
export const quoteFootprints = pgTable(
  'quote_footprints',
  { userId: owner(), product: text().notNull(), seenAt: timestamp({ withTimezone: true }).notNull() },
  (table) => [primaryKey({ columns: [table.userId, table.product] })],
)
