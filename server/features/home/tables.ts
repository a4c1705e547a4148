import { index, integer, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import type { ArticleChannel } from '../../../src/features/home/operations'
import { products } from '../standards/tables'

/** News, policies, farming techniques, and help with the app. */
export const articles = pgTable(
  'articles',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    /** Names it for good, whatever becomes of its title. */
    name: text().notNull().unique(),
    channel: text().$type<ArticleChannel>().notNull(),
    /** The crop of which it speaks, if it speaks of one. */
    productId: integer().references(() => products.id, { onDelete: 'set null' }),
    title: text().notNull(),
    /** Whose words it passes on, such as the ministry's of a policy; '' where they are the app's own. */
    source: text().notNull().default(''),
    /** A name in the cloud picture store, or ''. */
    picture: text().notNull(),
    /** Markdown. */
    text: text().notNull(),
    releasedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.channel, table.releasedAt), index().on(table.productId)],
)
