import { integer, pgTable, text } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** Every camera that left the factory; one without a user is free to be bound. */
export const cameras = pgTable('cameras', {
  id: integer().primaryKey().generatedByDefaultAsIdentity(),
  /** The code printed on it. */
  code: text().notNull().unique(),
  userId: integer().references(() => users.id, { onDelete: 'set null' }),
  name: text().notNull(),
})
