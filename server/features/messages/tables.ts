import { index, integer, pgTable, text, timestamp, unique } from 'drizzle-orm/pg-core'
import type { BusinessTag, MessageCategory } from '../../../src/features/messages/operations'
import { users } from '../../tables'

/** The inbox keeps four categories and four kinds of business apart. */
export type MessageKind = MessageCategory | BusinessTag

/** What the app told its users. */
export const messages = pgTable(
  'messages',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    kind: text().$type<MessageKind>().notNull(),
    title: text().notNull(),
    content: text().notNull(),
    link: text().notNull().default(''),
    /** Of what it tells, where there may be only one message about it. */
    about: text(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
    readAt: timestamp({ withTimezone: true }),
  },
  (table) => [
    index().on(table.userId, table.kind, table.createdAt),
    unique().on(table.userId, table.kind, table.about),
  ],
)
