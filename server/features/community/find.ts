import { eq, inArray, sql } from 'drizzle-orm'
import { union } from 'drizzle-orm/pg-core'
import type { Search } from '../../search'
import { findNewestPosts, inOrderOf } from '../experts/find'
import { aboutPost, posts } from '../experts/tables'
import { offers } from './tables'

/** Finds what neighbours sell or look for, by its crop, its name or its description. */
export async function findOffers(search: Search) {
  const { db, matches } = search
  const { postId, name } = offers
  // Each by its own index: a text of both tables has none.
  const described = db.select({ id: posts.id }).from(posts).where(matches(aboutPost))
  const named = db
    .select({ id: postId })
    .from(offers)
    .where(matches(sql`${name}`))
  const text = sql`(SELECT ${name} FROM ${offers} WHERE ${postId} = ${posts.id}) || ' ' || ${aboutPost}`
  const ids = await findNewestPosts(search, 3, text, inArray(posts.id, union(described, named)))
  const found = await db
    .select({ id: posts.id, user_id: posts.authorId, pic: posts.pictures, name, remarks: posts.text })
    .from(offers)
    .innerJoin(posts, eq(posts.id, postId))
    .where(inArray(postId, ids))
  return inOrderOf(ids, found)
}
