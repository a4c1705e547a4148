import { sql } from 'drizzle-orm'
import { check, date, integer, numeric, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

const owner = () => integer().references(() => users.id, { onDelete: 'cascade' })

/** Beans, the app's own credit. Who has no row has none. */
export const beanAccounts = pgTable(
  'bean_accounts',
  {
    userId: owner().primaryKey(),
    beans: integer().notNull(),
  },
  (table) => [check('never_overdrawn', sql`${table.beans} >= 0`)],
)

/** Who is a member, or has been one. */
export const memberships = pgTable('memberships', {
  userId: owner().primaryKey(),
  level: integer().notNull(),
  lastDay: date().notNull(),
})

/** What users set out to pay in cash. */
export const paymentOrders = pgTable('payment_orders', {
  /** The order's `out_trade_no`. */
  number: text().primaryKey(),
  userId: owner().notNull(),
  packageId: text().notNull(),
  subject: text().notNull(),
  /** In yuan. */
  money: numeric({ precision: 10, scale: 2 }).notNull(),
  createdAt: timestamp({ withTimezone: true }).notNull(),
})
