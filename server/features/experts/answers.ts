import { eq } from 'drizzle-orm'
import { commentOnPost, getPostDetail, setPostLike } from '../../../src/features/experts/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { admitMessage } from '../login/limits'
import { readComments, readPosts } from './posts'
import { postComments, postLikes, posts } from './tables'

export const answers = [
  answer(setPostLike, async ({ fields, user, db }) => {
    const like = { postId: wholeNumber(fields.id), userId: user }
    if (fields.t) {
      await own(db, user, postLikes).remove(eq(postLikes.postId, like.postId))
    } else {
      await lockPost(db, like.postId)
      await db.insert(postLikes).values(like).onConflictDoNothing()
    }
    return ''
  }),

  answer(commentOnPost, async ({ fields, user, form, db }) => {
    const comment = { postId: wholeNumber(fields.infoId), authorId: user, text: fields.comment }
    if (!comment.text) throw new Refusal(401, '请输入评论内容')
    await admitMessage(db, `user ${user}`, comment.text)
    await lockPost(db, comment.postId)
    await form.add(postComments, { ...comment, createdAt: new Date() })
    return ''
  }),

  answer(getPostDetail, async ({ fields, user, db }) => {
    const id = wholeNumber(fields.infoId)
    const [post] = await readPosts(db, user, eq(posts.id, id))
    return post ? { infoData: post, qvComment: await readComments(db, id) } : ''
  }),
]

/** Keeps the post in place, and others from writing under it, until the transaction ends. */
async function lockPost(transaction: Database, id: number) {
  const [post] = await shared(transaction).select({ id: posts.id }).from(posts).where(eq(posts.id, id)).for('update')
  if (!post) throw new Refusal(401, '这条内容已经不在了')
}
