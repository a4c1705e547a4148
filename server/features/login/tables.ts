import { index, integer, pgTable, primaryKey, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** The last code that a phone number got for each purpose, until it is used. */
export const smsCodes = pgTable(
  'sms_codes',
  {
    phone: text().notNull(),
    purpose: text().notNull(),
    digest: text().notNull(),
    sentAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [primaryKey({ columns: [table.phone, table.purpose] })],
)

/** Who registered because a friend had invited them. */
export const invitations = pgTable(
  'invitations',
  {
    userId: integer()
      .primaryKey()
      .references(() => users.id, { onDelete: 'cascade' }),
    inviterId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    /** The promotion activity of the link that they followed, if it was one. */
    activity: text().notNull(),
  },
  (table) => [index().on(table.inviterId)],
)
