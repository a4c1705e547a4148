import { boolean, index, integer, json, pgTable, text, timestamp } from 'drizzle-orm/pg-core'

/** All accounts. What belongs to a user refers to this table. */
export const users = pgTable('users', {
  /** The people of the demo data stand below 100101. */
  id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 100101 }),
  /** Missing as long as an account that came from a login provider has none bound. */
  phone: text().unique(),
  /** Who they are to each login provider with which they signed in. */
  weixin: text().unique(),
  qq: text().unique(),
  sinaweibo: text().unique(),
  /** A salted slow hash. */
  password: text(),
  name: text().notNull(),
  /** A path on the image host for uploads. */
  headPicture: text(),
  /** Ships trace codes to their buyers. No operation gives or takes this right. */
  isAdministrator: boolean().notNull().default(false),
  createdAt: timestamp({ withTimezone: true }).notNull(),
})

/** One signed-in browser or phone. Only a digest of its cookie is kept. */
export const sessions = pgTable(
  'sessions',
  {
    digest: text().primaryKey(),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    /** An account that a login provider created can do nothing before it has bound a phone. */
    isNewcomer: boolean().notNull(),
    lastUsed: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.userId)],
)

/** What the servers replied to requests that must not be carried out twice. */
export const replies = pgTable(
  'replies',
  {
    /** Of the secret id that the phone gave its request, together with who asked for what. */
    digest: text().primaryKey(),
    /** Missing as long as nothing has come of it. */
    reply: json(),
    /** The same digest with the fields to which this was the reply. */
    asked: text(),
    /** A form counts its requests; this is the latest that arrived. */
    latest: integer().notNull().default(0),
    /** The id of what a correctable request added. */
    added: integer(),
    /** The session that began with it. Once that has ended, the reply is worth nothing any more. */
    session: text().references(() => sessions.digest, { onDelete: 'cascade', onUpdate: 'cascade' }),
    givenAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.session), index().on(table.givenAt)],
)

/** Keys that the servers made for themselves. */
export const secrets = pgTable('secrets', { name: text().primaryKey(), value: text().notNull() })

/** What was tried lately, and how often. */
export const attempts = pgTable(
  'attempts',
  {
    /** Says what was tried, and by whom or on whom. */
    name: text().primaryKey(),
    count: integer().notNull(),
    /** From then on it counts from zero again. */
    until: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.until)],
)
