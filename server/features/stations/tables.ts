import { boolean, doublePrecision, index, integer, pgTable, primaryKey, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { products } from '../standards/tables'

/** Every field station that left the factory; one without a user is free to be bound. */
export const fieldStations = pgTable(
  'field_stations',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    /** The code printed on it. */
    code: text().notNull().unique(),
    userId: integer().references(() => users.id, { onDelete: 'set null' }),
    name: text().notNull().default(''),
    address: text().notNull().default(''),
    longitude: doublePrecision(),
    latitude: doublePrecision(),
    plantId: integer().notNull().default(1),
    plantName: text().notNull().default(''),
    /** In mu. */
    area: doublePrecision().notNull().default(0),
    /** It has measured on this plot since then. */
    boundAt: timestamp({ withTimezone: true }),
    /** Whatever its warnings had to say until then has been noted. */
    warnedUntil: timestamp({ withTimezone: true }),
  },
  (table) => [index().on(table.userId)],
)

/** When a station warns its user: one row for each kind of reading, from the day that it was bound. */
export const fieldWarningSettings = pgTable(
  'field_warning_settings',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    stationId: integer()
      .notNull()
      .references(() => fieldStations.id, { onDelete: 'cascade' }),
    /** The name under which the reading travels. */
    reading: text().notNull(),
    isOn: boolean().notNull().default(true),
    isBelow: boolean().notNull(),
    limit: integer().notNull(),
    /** It warns between these times of a day, as "08:00:00". */
    from: text().notNull().default('00:00:00'),
    to: text().notNull().default('23:59:00'),
    /** What was beyond the limit before it was set like this says nothing. */
    setAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.stationId)],
)

export const fieldWarnings = pgTable(
  'field_warnings',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    stationId: integer()
      .notNull()
      .references(() => fieldStations.id, { onDelete: 'cascade' }),
    reading: text().notNull(),
    text: text().notNull(),
    raisedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.stationId, table.raisedAt)],
)

/** Which crops' packages a station has. They change nothing of what it warns of. */
export const fieldPackageSubscriptions = pgTable(
  'field_package_subscriptions',
  {
    stationId: integer()
      .notNull()
      .references(() => fieldStations.id, { onDelete: 'cascade' }),
    productId: integer()
      .notNull()
      .references(() => products.id, { onDelete: 'cascade' }),
  },
  (table) => [primaryKey({ columns: [table.stationId, table.productId] }), index().on(table.productId)],
)
