import { boolean, index, integer, pgTable, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { greenhouses } from '../greenhouse/tables'

/** Every camera that left the factory; one without a user is free to be bound. */
export const cameras = pgTable(
  'cameras',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    /** The code printed on it. */
    code: text().notNull().unique(),
    userId: integer().references(() => users.id, { onDelete: 'set null' }),
    name: text().notNull(),
    greenhouseId: integer().references(() => greenhouses.id, { onDelete: 'set null' }),
    /** Where its live stream is to be had; one without shows a film. */
    streamAddress: text(),
    /** The crop in whose diseases it is versed. */
    watchedCrop: text(),
    isWatching: boolean().notNull().default(true),
    /** Whatever it saw until then has been noted. */
    watchedUntil: timestamp({ withTimezone: true }),
  },
  (table) => [index().on(table.userId), index().on(table.greenhouseId)],
)

/** What cameras recognised. It stays with the user who owned the camera then. */
export const cameraAlerts = pgTable(
  'camera_alerts',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity(),
    cameraId: integer()
      .notNull()
      .references(() => cameras.id, { onDelete: 'cascade' }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    isStranger: boolean().notNull().default(false),
    text: text().notNull(),
    /** The name of the suspected disease, or of the person who was seen. */
    name: text().notNull(),
    /** A name in the cloud picture store. */
    photo: text().notNull(),
    seenAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.userId, table.seenAt), index().on(table.cameraId)],
)
