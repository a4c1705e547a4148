import {
  boolean,
  date,
  doublePrecision,
  index,
  integer,
  pgTable,
  real,
  text,
  timestamp,
  unique,
} from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** A user's land. */
export const plots = pgTable(
  'plots',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    /** In mu. */
    area: real().notNull(),
    /** Where it lies; the position is missing for an address that was typed. */
    address: text().notNull().default(''),
    latitude: doublePrecision(),
    longitude: doublePrecision(),
  },
  (table) => [index().on(table.userId)],
)

/**
 * One batch of one crop on one plot. It keeps its own copy of what was true when it began,
 * so plots, products and standards may change or go.
 */
export const plantings = pgTable(
  'plantings',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    productId: integer().notNull(),
    /** The crop of the catalogue that the product is or copies; missing for one made by hand. */
    cropId: integer(),
    cropName: text().notNull(),
    picture: text().notNull(),
    /** For how many days the harvest keeps. */
    shelfLife: integer(),
    standardId: integer().notNull(),
    standardName: text().notNull(),
    batchName: text().notNull(),
    plotId: integer().notNull(),
    plotName: text().notNull(),
    /** Both in mu. */
    plotArea: real().notNull(),
    plantedArea: real().notNull(),
    startsOn: date().notNull(),
    /** The day on which the user entered it: work of the days before is never overdue. Missing where all work counts. */
    enteredAt: timestamp({ withTimezone: true }),
    /** The version of the standard by which its tasks were planned last. */
    plannedBy: text().notNull().default(''),
    finishedAt: timestamp({ withTimezone: true }),
    /** It was finished by the calendar, and its trees or vines go on in the next planting. */
    goesOn: boolean().notNull().default(false),
    /** Its grower still finds it among what can't be traced. */
    deletedAt: timestamp({ withTimezone: true }),
    /** When its trace page was taken down. */
    delistedAt: timestamp({ withTimezone: true }),
  },
  (table) => [index().on(table.userId)],
)

/** The schedule of a planting: the stages of its standard as they were when it began. */
export const plantingStages = pgTable(
  'planting_stages',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    plantingId: integer()
      .notNull()
      .references(() => plantings.id, { onDelete: 'cascade' }),
    /** Counted from 0. */
    position: integer().notNull(),
    name: text().notNull(),
    days: integer().notNull(),
  },
  (table) => [unique().on(table.plantingId, table.position)],
)
