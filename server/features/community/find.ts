import { and, desc, eq, inArray, sql } from 'drizzle-orm'
import { union } from 'drizzle-orm/pg-core'
import type { Search } from '../../search'
import { aboutPost, posts } from '../experts/tables'
import { offers } from './tables'

/** Finds what neighbours sell or look for, by its crop, its name or its description. */
export const findOffers = ({ db, matches, order, most, after }: Search) => {
  const { postId, name } = offers
  // Each by its own index: a text of both tables has none.
  const described = db
    .select({ id: posts.id })
    .from(posts)
    .where(and(eq(posts.kind, 3), matches(aboutPost)))
  const named = db
    .select({ id: postId })
    .from(offers)
    .where(matches(sql`${name}`))
  return db
    .select({ id: posts.id, user_id: posts.authorId, pic: posts.pictures, name, remarks: posts.text })
    .from(offers)
    .innerJoin(posts, eq(posts.id, postId))
    .where(inArray(postId, union(described, named)))
    .orderBy(...order(sql`${name} || ${aboutPost}`, desc(posts.createdAt), desc(posts.id)))
    .limit(most)
    .offset(after)
}
