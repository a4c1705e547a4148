import { sql } from 'drizzle-orm'
import { boolean, check, date, index, integer, pgTable, primaryKey, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { plantings } from '../plantings/tables'

const id = () => integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 })
const planting = () =>
  integer()
    .notNull()
    .references(() => plantings.id, { onDelete: 'cascade' })

/** Trace codes that a user paid for: the numbers from `start` up to `end`, without that one. */
export const traceOrders = pgTable(
  'trace_orders',
  {
    id: id(),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    /** The package that was bought. */
    text: text().notNull(),
    start: integer().notNull().unique(),
    end: integer().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
    /** When the printed labels went off. */
    shippedAt: timestamp({ withTimezone: true }),
  },
  (table) => [index().on(table.userId), check('holds_codes', sql`${table.end} > ${table.start}`)],
)

/** Codes that stand on what a planting gave, counted like those of an order. */
export const traceActivations = pgTable(
  'trace_activations',
  {
    id: id(),
    plantingId: planting(),
    /** Unique, so that two phones that activate codes at the same moment never put one code on two batches. */
    start: integer().notNull().unique(),
    end: integer().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.plantingId), check('activates_codes', sql`${table.end} > ${table.start}`)],
)

/** What trace pages show of a grower. Who has no row shows everything. */
export const traceSettings = pgTable('trace_settings', {
  userId: integer()
    .primaryKey()
    .references(() => users.id, { onDelete: 'cascade' }),
  showsBrief: boolean().notNull().default(true),
  showsShop: boolean().notNull().default(true),
  takesMessages: boolean().notNull().default(true),
  showsContact: boolean().notNull().default(true),
})

/** What buyers wrote to the grower of what they bought. */
export const traceMessages = pgTable(
  'trace_messages',
  {
    id: id(),
    plantingId: planting(),
    text: text().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.plantingId)],
)

/** How often buyers opened a trace page, one row for each batch and day. */
export const traceScans = pgTable(
  'trace_scans',
  { plantingId: planting(), day: date().notNull(), count: integer().notNull() },
  (table) => [primaryKey({ columns: [table.plantingId, table.day] })],
)
