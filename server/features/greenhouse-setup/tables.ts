import { boolean, doublePrecision, index, integer, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

export const greenhouses = pgTable(
  'greenhouses',
  {
    /** Those of the demo data stand below 1001. */
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    /** A name in the cloud picture store. */
    picture: text().notNull(),
    crop: text().notNull(),
    /** Where it stands; the position is missing where nobody chose one. */
    address: text().notNull().default(''),
    longitude: doublePrecision(),
    latitude: doublePrecision(),
    /** Whether its automation rules may act. */
    isAutomatic: boolean().notNull().default(false),
  },
  (table) => [index().on(table.userId)],
)

/** Every controller that was ever made; it is free until somebody binds it to a greenhouse. */
export const controllers = pgTable('controllers', {
  /** The code printed on it, and its device id. */
  code: text().primaryKey(),
  greenhouseId: integer()
    .unique()
    .references(() => greenhouses.id, { onDelete: 'set null' }),
  /** Since when it hasn't reported, for want of power or network. */
  silentSince: timestamp({ withTimezone: true }),
  /** The last report on which the greenhouse's rules have acted. */
  heardUntil: timestamp({ withTimezone: true }),
})

/** Machines that water and fertilise; each is free until somebody binds it to a greenhouse. */
export const fertigationMachines = pgTable(
  'fertigation_machines',
  {
    /** Its id on the fertigation platform. */
    code: text().primaryKey(),
    greenhouseId: integer().references(() => greenhouses.id, { onDelete: 'set null' }),
    name: text().notNull().default(''),
  },
  (table) => [index().on(table.greenhouseId)],
)
