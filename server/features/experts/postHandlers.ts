/*
 * Answers what users do with a post: like it, comment on it, delete it, read it and follow its
 * author. Likes and comments first lock the post's row through `lockPost`, so that it can't vanish
 * before they are stored. A comment is then told to the post's author in the same transaction.
 */
import { and, eq, ne } from 'drizzle-orm'
import {
  commentOnPost,
  deletePost,
  followPoster,
  getPostDetail,
  setPostLike,
} from '../../../src/features/experts/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { admitMessage } from '../../rateLimit'
import { tellAuthor } from './notify'
import { readComments, readPosts } from './posts'
import { follows, postComments, postLikes, posts } from './tables'

export const postHandlers = [
  handle(setPostLike, async ({ fields, user, db }) => {
    const like = { postId: wholeNumber(fields.id), userId: user }
    // A filled `t` takes the like back, and an empty one sets it. Only the user's own like is
    // touched.
    if (fields.t) {
      await own(db, user, postLikes).remove(eq(postLikes.postId, like.postId))
    } else {
      await lockPost(db, like.postId)
      // A second like by the same user meets the stored row and changes nothing, so repeating the
      // request does no harm.
      await db.insert(postLikes).values(like).onConflictDoNothing()
    }
    return ''
  }),

  handle(commentOnPost, async ({ fields, user, client, form, db }) => {
    const comment = { postId: wholeNumber(fields.infoId), authorId: user, text: fields.comment, createdAt: new Date() }
    // Comes before `admitMessage`, so an empty comment is refused without reaching the limit.
    if (!comment.text) throw new Refusal(401, '请输入评论内容')
    await admitMessage(db, client, comment.text)
    const post = await lockPost(db, comment.postId)
    // Behind the lock, so two sendings of one comment pass here in turn and not side by side.
    await form.recognise(postComments, comment)
    await tellAuthor(db, post, await form.add(postComments, comment))
    return ''
  }),

  handle(deletePost, async ({ fields, user, db }) => {
    // Questions, kind 2, can't be deleted here; they get the same refusal as a post that is gone
    // or someone else's.
    const whereDeletable = and(eq(posts.id, wholeNumber(fields.id)), ne(posts.kind, 2))!
    await own(db, user, posts).remove(whereDeletable, '这条内容已经不在了')
    return ''
  }),

  handle(getPostDetail, async ({ fields, user, db }) => {
    const id = wholeNumber(fields.infoId)
    const [post] = await readPosts(db, user, eq(posts.id, id))
    if (!post) return ''
    // A visitor who isn't signed in has no follows to look up, and gets `isok` 1 like anyone who
    // doesn't follow the author.
    const isFollowed =
      user && (await own(db, user, follows, follows.userId).find(eq(follows.followedId, wholeNumber(post.qvuser!.id))))
    const comments = await readComments(db, [id])
    return { infoData: { ...post, isok: isFollowed ? 0 : 1 }, qvComment: comments.get(id) ?? [] }
  }),

  handle(followPoster, async ({ fields, user, db }) => {
    const followedId = wholeNumber(fields.userids)
    // '2' ends the following; any other value starts it.
    if (fields.types === '2') {
      await own(db, user, follows, follows.userId).remove(eq(follows.followedId, followedId))
      return ''
    }
    // The post must exist and be by the person to be followed, so a user id alone isn't enough.
    const whereTheirs = and(eq(posts.id, wholeNumber(fields.richApiId)), eq(posts.authorId, followedId))
    const [post] = await shared(db).select({ id: posts.id }).from(posts).where(whereTheirs)
    if (!post || followedId === user) throw new Refusal(0, '关注失败')
    await db.insert(follows).values({ userId: user, followedId }).onConflictDoNothing()
    return ''
  }),
]

/** Keeps the post in place, and others from writing under it, until the transaction ends. */
async function lockPost(transaction: Database, id: number) {
  const [post] = await shared(transaction).select().from(posts).where(eq(posts.id, id)).for('update')
  if (!post) throw new Refusal(401, '这条内容已经不在了')
  return post
}
