import {
  boolean,
  doublePrecision,
  index,
  integer,
  pgTable,
  primaryKey,
  real,
  text,
  timestamp,
  unique,
} from 'drizzle-orm/pg-core'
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
    /** Where it stands. The position is optional. */
    address: text().notNull().default(''),
    longitude: doublePrecision(),
    latitude: doublePrecision(),
    /** Whether its automation rules may act. */
    isAutomatic: boolean().notNull().default(false),
    /** The code of the controller for which it was made, until it has one. */
    awaitedController: text(),
  },
  (table) => [index().on(table.userId), unique().on(table.userId, table.awaitedController)],
)

/** Every known controller. It is free until a user binds it to a greenhouse. */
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

/** Machines that water and fertilise. Each is free until a user binds it to a greenhouse. */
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

const controller = () =>
  text()
    .notNull()
    .references(() => controllers.code, { onDelete: 'cascade' })

/** The latest runs of each relay. One runs as long as its end lies ahead, so nothing has to happen when it ends. */
export const relayRuns = pgTable(
  'relay_runs',
  {
    id: integer().primaryKey().generatedAlwaysAsIdentity(),
    controller: controller(),
    relay: text().notNull(),
    startedAt: timestamp({ withTimezone: true }).notNull(),
    endsAt: timestamp({ withTimezone: true }).notNull(),
    /** How its actuator stood when it began, as standing.ts counts it. */
    stoodAt: real().notNull(),
    /** What was asked, in the words of the page or the rule that asked it. */
    order: text().notNull(),
  },
  (table) => [index().on(table.controller, table.relay, table.id)],
)

/**
 * When a user last told an actuator to stop, also where nothing ran. On a slow network a start can arrive after a stop
 * that was sent later.
 */
export const relayStops = pgTable(
  'relay_stops',
  {
    controller: controller(),
    /** Its index. */
    actuator: integer().notNull(),
    sentAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [primaryKey({ columns: [table.controller, table.actuator] })],
)

/** How long a relay is to run: seconds, or for watering the three plans in minutes, such as "30,90,150". */
export const relayDefaults = pgTable(
  'relay_defaults',
  { controller: controller(), relay: text().notNull(), time: text().notNull() },
  (table) => [primaryKey({ columns: [table.controller, table.relay] })],
)

export const automationRules = pgTable(
  'automation_rules',
  {
    id: integer().primaryKey().generatedAlwaysAsIdentity(),
    greenhouseId: integer()
      .notNull()
      .references(() => greenhouses.id, { onDelete: 'cascade' }),
    name: text().notNull(),
    isOn: boolean().notNull(),
    /** Conditions and action, such as "wd>30$03-0". */
    text: text().notNull(),
    needsAll: boolean().notNull(),
    /** A rule acts once, and again when its conditions have been untrue in between. */
    hasActed: boolean().notNull().default(false),
  },
  (table) => [index().on(table.greenhouseId)],
)

/** Rules of the older editor. They name no greenhouse and no conditions, so they are kept and never act. */
export const wateringRules = pgTable(
  'watering_rules',
  {
    id: integer().primaryKey().generatedAlwaysAsIdentity(),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    /** As the page that opened the editor named it. */
    ruleId: text().notNull(),
    name: text().notNull(),
    isOn: boolean().notNull(),
    triggerType: integer().notNull(),
    openState: text().notNull(),
    seconds: integer(),
  },
  (table) => [index().on(table.userId)],
)
