import { doublePrecision, integer, pgTable, text } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** Every field station that left the factory; one without a user is free to be bound. */
export const fieldStations = pgTable('field_stations', {
  id: integer().primaryKey().generatedByDefaultAsIdentity(),
  /** The code printed on it. */
  code: text().notNull().unique(),
  userId: integer().references(() => users.id, { onDelete: 'set null' }),
  name: text().notNull().default(''),
  address: text().notNull().default(''),
  plantId: integer().notNull().default(1),
  plantName: text().notNull().default(''),
  /** In mu. */
  area: doublePrecision().notNull().default(0),
})
