import { index, integer, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import type { ArticleChannel } from '../../../src/features/home/operations'
import { products } from '../standards/tables'

/** News, policies and farming techniques. */
export const articles = pgTable(
  'articles',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    channel: text().$type<ArticleChannel>().notNull(),
    /** The crop of which it speaks, if it speaks of one. */
    productId: integer().references(() => products.id, { onDelete: 'set null' }),
    title: text().notNull(),
    /** A name in the cloud picture store. */
    picture: text().notNull(),
    /** Markdown. */
    text: text().notNull(),
    releasedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.channel, table.releasedAt)],
)
