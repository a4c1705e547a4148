import { and, desc, eq } from 'drizzle-orm'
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

const findPosts = ({ db, matches, order, most, after }: Search, kind: PostKind) =>
  db
    .select({
      id: posts.id,
      text: posts.text,
      pictures: posts.pictures,
      createdAt: posts.createdAt,
      replies: db.$count(postComments, eq(postComments.postId, posts.id)),
    })
    .from(posts)
    .where(and(eq(posts.kind, kind), matches(aboutPost)))
    .orderBy(...order(aboutPost, desc(posts.createdAt), desc(posts.id)))
    .limit(most)
    .offset(after)
