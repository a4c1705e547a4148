import { index, integer, pgTable, real, smallint, text, timestamp, unique } from 'drizzle-orm/pg-core'
import { users } from '../../tables'

/** Buyers who look for growers: each offers to take what grows on so many mu. No operation changes them. */
export const plantingProjects = pgTable(
  'planting_projects',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    title: text().notNull(),
    /** A path on the host of fixed pictures. */
    picture: text().notNull(),
    /** 1 for the buyers with whom growers have done best. */
    isPremium: smallint().notNull(),
    opensAt: timestamp({ withTimezone: true }).notNull(),
    closesAt: timestamp({ withTimezone: true }).notNull(),
    /** Yuan for a mu: what it costs, and what it brings in a good year. */
    investment: integer().notNull(),
    revenue: integer().notNull(),
    /** In mu. */
    area: real().notNull(),
    leastArea: real().notNull(),
    introduction: text().notNull(),
    demand: text().notNull(),
    guarantee: text().notNull(),
    returns: text().notNull(),
  },
  (table) => [index().on(table.closesAt)],
)

/** Which part of a project a grower has taken. */
export const projectSubscriptions = pgTable(
  'project_subscriptions',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    projectId: integer()
      .notNull()
      .references(() => plantingProjects.id, { onDelete: 'cascade' }),
    /** In mu. */
    area: real().notNull(),
    contact: text().notNull(),
    phone: text().notNull(),
    subscribedAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [unique().on(table.userId, table.projectId), index().on(table.projectId)],
)
