import { sql } from 'drizzle-orm'
import { check, index, integer, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { plantings } from '../plantings/tables'

const id = () => integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 })

/** Trace codes that somebody paid for. They are the numbers from `start` up to `end`, without that one. */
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
    plantingId: integer()
      .notNull()
      .references(() => plantings.id, { onDelete: 'cascade' }),
    start: integer().notNull(),
    end: integer().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.plantingId), check('activates_codes', sql`${table.end} > ${table.start}`)],
)
