import { and, desc, eq, inArray, sql, type SQL } from 'drizzle-orm'
import type { PostKind } from '../../../src/features/experts/operations'
import { dateTimeText } from '../../../src/shell/dates'
import type { Search } from '../../search'
import { aboutPost, postComments, posts } from './tables'

/** Finds what neighbours told. */
export async function findCirclePosts(search: Search) {
  const found = await findPosts(search, 1)
  return found.map(({ id, text, pictures, createdAt }) => ({
    id,
    pic: pictures,
    remarks: text,
    create_date: dateTimeText(createdAt),
  }))
}

/** Finds what farmers asked, answered or not. */
export async function findQuestions(search: Search) {
  const found = await findPosts(search, 2)
  return found.map(({ id, text, pictures, replies }) => ({
    card_id_md5: id,
    photos: pictures,
    contents: text,
    reply_count: replies,
  }))
}

async function findPosts(search: Search, kind: PostKind) {
  const ids = await findNewestPosts(search, kind, aboutPost, search.matches(aboutPost))
  const found = await search.db
    .select({
      id: posts.id,
      text: posts.text,
      pictures: posts.pictures,
      createdAt: posts.createdAt,
      replies: search.db.$count(postComments, eq(postComments.postId, posts.id)),
    })
    .from(posts)
    .where(inArray(posts.id, ids))
  return inOrderOf(ids, found)
}

/** Queries give rows in any order. */
export const inOrderOf = <Row extends { id: number }>(ids: number[], rows: Row[]) =>
  rows.toSorted((one, other) => ids.indexOf(one.id) - ids.indexOf(other.id))

/**
 * The ids of a page of matching posts, the newest first. There may be millions of posts, and a common word is in every
 * tenth: enough of those are among the newest, so that no other needs a look. Only a rare word is looked up by the index,
 * which then has few.
 */
export async function findNewestPosts(
  { db, withoutIndex, isLoose, most, after }: Search,
  kind: PostKind,
  text: SQL,
  whereIndexed: SQL,
): Promise<number[]> {
  const newestFirst = [desc(posts.createdAt), desc(posts.id)]
  const newest = db
    .select({ id: posts.id, createdAt: posts.createdAt, text: sql`${text}`.as('text') })
    .from(posts)
    .where(eq(posts.kind, kind))
    .orderBy(...newestFirst)
    // What fits only in part is in order only as long as all pages come from the same posts.
    .limit(isLoose ? 2000 : 200 * (after + most))
    .as('newest')
  const inNewest = [desc(newest.createdAt), desc(newest.id)]
  const among = await db
    .select({ id: newest.id })
    .from(newest)
    .where(withoutIndex.matches(sql`${newest.text}`))
    .orderBy(...(isLoose ? withoutIndex.order(sql`${newest.text}`, ...inNewest) : inNewest))
    .limit(most)
    .offset(after)
  if (isLoose || among.length === most) return among.map(({ id }) => id)

  // The offset keeps PostgreSQL from reading all posts in order until it has found enough.
  const all = db
    .select({ id: posts.id, createdAt: posts.createdAt })
    .from(posts)
    .where(and(eq(posts.kind, kind), whereIndexed))
    .offset(0)
    .as('all')
  const found = await db
    .select({ id: all.id })
    .from(all)
    .orderBy(desc(all.createdAt), desc(all.id))
    .limit(most)
    .offset(after)
  return found.map(({ id }) => id)
}
