import { sql, type SQL } from 'drizzle-orm'
import { date, index, integer, pgTable, primaryKey, real, smallint, text, timestamp, unique } from 'drizzle-orm/pg-core'
import type { Grade, Trade } from '../../../src/features/dealers/operations'
import { charactersOf } from '../../search'
import { users } from '../../tables'

const owner = () =>
  integer()
    .notNull()
    .references(() => users.id, { onDelete: 'cascade' })

/** Who buys what farms grow, and who sells what they need. No operation changes them. */
export const dealers = pgTable(
  'dealers',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    grade: smallint().$type<Grade>().notNull(),
    trade: smallint().$type<Trade>().notNull(),
    /** By its name in the list that the app has, too. */
    province: text().notNull(),
    city: text().notNull(),
    name: text().notNull(),
    /** "暂无" where it is unknown. */
    phone: text().notNull(),
    address: text().notNull(),
    companyType: text().notNull(),
    /** What they deal in, joined with "、". */
    scope: text().notNull(),
    legalPerson: text().notNull(),
  },
  (table) => [
    index().on(table.province, table.city, table.grade),
    index('dealers_search').using('gin', charactersOf(aboutDealer)),
  ],
)

/** The text that a search goes through. */
export const aboutDealer: SQL = sql`(${dealers.name} || ' ' || ${dealers.address} || ' ' || ${dealers.scope} || ' ' || ${dealers.legalPerson})`

const dealer = () =>
  integer()
    .notNull()
    .references(() => dealers.id, { onDelete: 'cascade' })

/** Whom a user has seen, once for each day. */
export const dealerViews = pgTable(
  'dealer_views',
  { userId: owner(), dealerId: dealer(), day: date().notNull(), seenAt: timestamp({ withTimezone: true }).notNull() },
  (table) => [primaryKey({ columns: [table.userId, table.day, table.dealerId] }), index().on(table.dealerId)],
)

/** Whom a user wants to find again. */
export const dealerCollections = pgTable(
  'dealer_collections',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: owner(),
    dealerId: dealer(),
    collectedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [unique().on(table.userId, table.dealerId), index().on(table.dealerId)],
)

/** What users want to have sold for them. */
export const consignments = pgTable(
  'consignments',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: owner(),
    goods: text().notNull(),
    quantity: text().notNull(),
    /** In yuan for a kilogram. */
    price: real().notNull(),
    contact: text().notNull(),
    phone: text().notNull(),
    address: text().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.userId)],
)
