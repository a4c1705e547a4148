import { sql, type SQL } from 'drizzle-orm'
import { index, integer, pgTable, primaryKey, smallint, text, timestamp } from 'drizzle-orm/pg-core'
import type { PostKind } from '../../../src/features/experts/operations'
import { charactersOf } from '../../search'
import { users } from '../../tables'

/** Who answers the farmers' questions. */
export const experts = pgTable('experts', {
  id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
  name: text().notNull(),
  /** What they know best, and the crops on which they advise. */
  specialty: text().notNull().default(''),
  crops: text().notNull().default(''),
  introduction: text().notNull().default(''),
  /** The number of one of the app's `expertFields`. */
  field: text().notNull().default('2'),
  /** The account with which they answer. */
  userId: integer()
    .notNull()
    .unique()
    .references(() => users.id, { onDelete: 'cascade' }),
})

/** What the farmers wrote, all kinds together, so that a post's id names it alone. */
export const posts = pgTable(
  'posts',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    kind: smallint().$type<PostKind>().notNull(),
    authorId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    text: text().notNull(),
    /** Names in the cloud picture store, joined with ",". */
    pictures: text().notNull().default(''),
    crop: text(),
    expertId: integer().references(() => experts.id),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [
    index().on(table.kind, table.createdAt),
    index().on(table.authorId, table.createdAt),
    index().on(table.expertId),
    index('posts_search').using('gin', charactersOf(aboutPost)),
  ],
)

/** The text that a search goes through. */
export const aboutPost: SQL = sql`(coalesce(${posts.crop}, '') || ' ' || ${posts.text})`

/** One row for each user who likes a post; the total is their number. */
export const postLikes = pgTable(
  'post_likes',
  {
    postId: integer()
      .notNull()
      .references(() => posts.id, { onDelete: 'cascade' }),
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
  },
  (table) => [primaryKey({ columns: [table.postId, table.userId] }), index().on(table.userId)],
)

export const postComments = pgTable(
  'post_comments',
  {
    id: integer().primaryKey().generatedByDefaultAsIdentity({ startWith: 1001 }),
    postId: integer()
      .notNull()
      .references(() => posts.id, { onDelete: 'cascade' }),
    authorId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    text: text().notNull(),
    createdAt: timestamp({ withTimezone: true }).notNull(),
  },
  (table) => [index().on(table.postId, table.createdAt), index().on(table.authorId)],
)

/** Who follows whose posts. */
export const follows = pgTable(
  'follows',
  {
    userId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
    followedId: integer()
      .notNull()
      .references(() => users.id, { onDelete: 'cascade' }),
  },
  (table) => [primaryKey({ columns: [table.userId, table.followedId] }), index().on(table.followedId)],
)
