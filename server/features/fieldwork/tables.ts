import { boolean, index, integer, pgTable, real, text, timestamp } from 'drizzle-orm/pg-core'
import { users } from '../../tables'
import { plantingStages } from '../plantings/tables'

/** The farm work that a user is to do, and whether it was signed off. */
export const farmTasks = pgTable(
  'farm_tasks',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    /** The part of a planting's schedule to which it belongs. */
    stageId: integer().references(() => plantingStages.id, { onDelete: 'cascade' }),
    title: text().notNull(),
    /** The name of the farm operation from which it was made. */
    operation: text(),
    /** What is to be done, in a sentence or two. */
    requirement: text().notNull(),
    /** A path on the image host. */
    picture: text().notNull(),
    startsAt: timestamp({ withTimezone: true }).notNull(),
    endsAt: timestamp({ withTimezone: true }).notNull(),
    /** How long it takes, every how many days it is done again and with which machine, where its standard says so. */
    hours: real(),
    cycle: integer(),
    machine: text(),
    signedOffAt: timestamp({ withTimezone: true }),
    /** Whether the beans for it have been credited. */
    isRewarded: boolean().notNull().default(false),
    /** The names of the photos that show the finished work, joined with ",". */
    photos: text(),
  },
  (table) => [index().on(table.userId, table.startsAt), index().on(table.stageId)],
)
