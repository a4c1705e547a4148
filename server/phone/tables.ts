import { index, pgTable, text, timestamp, unique } from 'drizzle-orm/pg-core'

/** The accounts that the user of a phone has with the login providers. */
export const phoneIdentities = pgTable(
  'phone_identities',
  {
    openid: text().primaryKey(),
    provider: text().notNull(),
    /** A digest of the phone's cookie. */
    phone: text().notNull(),
    nickname: text().notNull(),
    /** When the user last let the app know them by it. */
    agreedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [unique().on(table.phone, table.provider)],
)

/** Login codes that haven't been redeemed yet. */
export const loginCodes = pgTable(
  'login_codes',
  {
    digest: text().primaryKey(),
    openid: text()
      .notNull()
      .references(() => phoneIdentities.openid, { onDelete: 'cascade' }),
    givenAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.openid)],
)

/** What the payment services took in. */
export const payments = pgTable('payments', {
  /** The order's `out_trade_no`. */
  orderNumber: text().primaryKey(),
  provider: text().notNull(),
  paidAt: timestamp({ withTimezone: true }).notNull(),
})
