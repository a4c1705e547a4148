import { date, doublePrecision, index, integer, pgTable, primaryKey, real, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { products } from '../standards/tables'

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

/** Wholesale markets; the one at home comes first. */
export const markets = pgTable('markets', {
  id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
  name: text().notNull().unique(),
  /** As the pages name it, without 省 or 自治区. */
  province: text().notNull(),
  /** Its address. */
  place: text().notNull().default(''),
  /** The name of a picture of the catalogue. */
  thumb: text().notNull().default(''),
  description: text().notNull().default(''),
  longitude: doublePrecision(),
  latitude: doublePrecision(),
})

/** What a market paid for a crop of the catalogue on one day, in yuan for a kilogram. */
export const quotes = pgTable(
  'quotes',
  {
    day: date().notNull(),
    marketId: integer()
      .notNull()
      .references(() => markets.id, { onDelete: 'cascade' }),
    productId: integer()
      .notNull()
      .references(() => products.id, { onDelete: 'cascade' }),
    lowest: real().notNull(),
    highest: real().notNull(),
    average: real().notNull(),
  },
  (table) => [
    primaryKey({ columns: [table.day, table.marketId, table.productId] }),
    index().on(table.marketId),
    index().on(table.productId, table.day),
  ],
)
