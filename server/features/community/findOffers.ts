import { desc, eq, sql } from 'drizzle-orm'
import type { Search } from '../../search'
import { posts } from '../experts/tables'
import { offers } from './tables'

/** Finds what neighbours sell or look for, by its crop, its name or its description. */
export const findOffers = ({ db, matches, most, after }: Search) =>
  db
    .select({ id: posts.id, user_id: posts.authorId, pic: posts.pictures, name: offers.name, remarks: posts.text })
    .from(offers)
    .innerJoin(posts, eq(posts.id, offers.postId))
    .where(matches(sql`concat_ws(' ', ${posts.crop}, ${offers.name}, ${posts.text})`))
    .orderBy(desc(posts.createdAt), desc(posts.id))
    .limit(most)
    .offset(after)
