import { sql } from 'drizzle-orm'
import {
  type AnyPgColumn,
  check,
  date,
  index,
  integer,
  numeric,
  pgTable,
  primaryKey,
  text,
  timestamp,
  unique,
} from 'drizzle-orm/pg-core'
import { users } from '../../tables'

const owner = () => integer().references(() => users.id, { onDelete: 'cascade' })
const id = () => integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 })
const time = () => timestamp({ withTimezone: true })
const yuan = () => numeric({ precision: 10, scale: 2, mode: 'number' })
const count = () => integer().notNull().default(0)

/** What each user has: the sum of their movements, written by `move` alone. Who has no row has nothing. */
export const balances = pgTable(
  'balances',
  { userId: owner().primaryKey(), coins: count(), beans: count(), points: count() },
  ({ coins, beans, points }) => [check('never_overdrawn', sql`${coins} >= 0 AND ${beans} >= 0 AND ${points} >= 0`)],
)

/** What moves a balance; `opening` is what users had before movements were written down. */
export type MovementKind =
  | 'dealer'
  | 'price'
  | 'question'
  | 'opening'
  | 'sign'
  | 'task'
  | 'share'
  | 'friend'
  | 'cashback'
  | 'paid'
  | 'beans'
  | 'codes'
  | 'withdrawal'

/** Why a balance is what it is, one row for each change. */
export const movements = pgTable(
  'movements',
  {
    id: id(),
    userId: owner().notNull(),
    kind: text().$type<MovementKind>().notNull(),
    /** What it was for. The same thing moves nothing a second time. */
    ref: text().notNull(),
    /** What the user reads in their records. */
    text: text().notNull(),
    coins: count(),
    beans: count(),
    points: count(),
    createdAt: time().notNull(),
  },
  (table) => [unique().on(table.userId, table.kind, table.ref), index().on(table.userId, table.createdAt)],
)

/** Everything that has a price: memberships, beans and trace codes. */
export const packages = pgTable('packages', {
  /** Nothing but this id says what is bought, and by which means: one series for all. */
  id: id(),
  kind: text().$type<'membership' | 'beans' | 'codes'>().notNull(),
  name: text().notNull(),
  currency: text().$type<'yuan' | 'coins' | 'beans'>().notNull(),
  price: integer().notNull(),
  /** What the buyer gets. */
  coins: count(),
  beans: count(),
  points: count(),
  codes: count(),
  days: count(),
  level: count(),
})

/** Who is a member, or has been one. */
export const memberships = pgTable('memberships', {
  userId: owner().primaryKey(),
  level: integer().notNull(),
  lastDay: date().notNull(),
})

/** Memberships that users set out to buy. */
export const vipOrders = pgTable(
  'vip_orders',
  {
    id: id(),
    userId: owner().notNull(),
    packageId: integer()
      .notNull()
      .references(() => packages.id),
    createdAt: time().notNull(),
    /** With which it was paid: missing until the app has reported that. */
    paymentNumber: text()
      .unique()
      .references((): AnyPgColumn => paymentOrders.number),
  },
  (table) => [index().on(table.packageId), index().on(table.userId)],
)

/** What users set out to pay in cash. */
export const paymentOrders = pgTable(
  'payment_orders',
  {
    /** The order's `out_trade_no`. */
    number: text().primaryKey(),
    userId: owner().notNull(),
    packageId: integer().notNull(),
    subject: text().notNull(),
    money: yuan().notNull(),
    createdAt: time().notNull(),
    /** When the buyer got what they had paid for. */
    settledAt: time(),
  },
  (table) => [index().on(table.userId, table.createdAt)],
)

/** The days on which users signed in for their reward. */
export const signIns = pgTable(
  'sign_ins',
  {
    userId: owner().notNull(),
    day: date().notNull(),
    /** How many days in a row it made, this one included. */
    run: integer().notNull(),
  },
  (table) => [primaryKey({ columns: [table.userId, table.day] })],
)

/** Coins that users want as money. They are paid out by hand, outside the app. */
export const withdrawals = pgTable(
  'withdrawals',
  {
    id: id(),
    userId: owner().notNull(),
    coins: integer().notNull(),
    money: yuan().notNull(),
    channel: text().$type<'weixin' | 'alipay' | 'unionpay'>().notNull(),
    /** Where the money goes; empty in withdrawals from before the app asked. */
    payee: text().notNull().default(''),
    account: text().notNull().default(''),
    createdAt: time().notNull(),
    /** Noted by the administrator who paid, so that nothing is paid twice. */
    paidAt: time(),
  },
  (table) => [index().on(table.userId)],
)
