import { and, eq, ne } from 'drizzle-orm'
import type { Database } from '../../database'
import type { Form } from '../../form'
import { shared } from '../../own'
import { postComments, postLikes, posts } from './tables'

/**
 * Once others have liked a post or commented on it, it stays as it is, and its form adds another one: their likes and
 * answers would stand under a text that they never read.
 */
export async function keepReactedPost(transaction: Database, form: Form) {
  if (!form.added) return
  // Likes and comments lock the post, too.
  const [post] = await shared(transaction).select().from(posts).where(eq(posts.id, form.added)).for('update')
  if (!post) return
  const { id, authorId } = post
  const reactions =
    (await shared(transaction).$count(
      postComments,
      and(eq(postComments.postId, id), ne(postComments.authorId, authorId)),
    )) || (await shared(transaction).$count(postLikes, and(eq(postLikes.postId, id), ne(postLikes.userId, authorId))))
  if (reactions) form.added = undefined
}
