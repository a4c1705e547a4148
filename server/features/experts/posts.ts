import { and, desc, eq, notExists, type SQL } from 'drizzle-orm'
import type { Answer, PostAuthor, Question } from '../../../src/features/experts/operations'
import { dateTimeText, shanghai } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import type { Database } from '../../database'
import { users } from '../../tables'
import { experts, postComments, postLikes, posts } from './tables'

type User = typeof users.$inferSelect

const authorOf = ({ id, name, headPicture }: User): PostAuthor => ({
  id: String(id),
  username: name,
  userHeadimg: headPicture ?? '/denglu.png',
})

/** Reads posts as this user sees them; nobody in particular has liked none. */
export async function readPosts(db: Database, user: number | null, which: SQL | undefined): Promise<Question[]> {
  const byUser = user ?? 0
  const whereLiked = and(eq(postLikes.postId, posts.id), eq(postLikes.userId, byUser))
  const whereCommented = and(eq(postComments.postId, posts.id), eq(postComments.authorId, byUser))
  const found = await db
    .select({
      post: posts,
      author: users,
      expert: experts,
      likes: db.$count(postLikes, eq(postLikes.postId, posts.id)),
      isNotLiked: notExists(db.select().from(postLikes).where(whereLiked)).mapWith(Boolean),
      isNotCommented: notExists(db.select().from(postComments).where(whereCommented)).mapWith(Boolean),
    })
    .from(posts)
    .innerJoin(users, eq(users.id, posts.authorId))
    .leftJoin(experts, eq(experts.id, posts.expertId))
    .where(which)

  return found.map(({ post, author, expert, likes, isNotLiked, isNotCommented }) => ({
    id: String(post.id),
    remarks: post.text,
    postTime: shanghai(post.createdAt).format('YYYY-MM-DD HH:mm'),
    imgList: pictureNames(post.pictures),
    givesize: likes,
    isornodianzan: isNotLiked,
    isornocomment: isNotCommented,
    type: post.crop ? { name: post.crop } : null,
    qvexperts: expert && { id: String(expert.id), expertsname: expert.name },
    qvuser: authorOf(author),
  }))
}

/** The oldest comes first; of very many, only the latest are read. */
export async function readComments(db: Database, postId: number): Promise<Answer[]> {
  const found = await db
    .select()
    .from(postComments)
    .innerJoin(users, eq(users.id, postComments.authorId))
    .where(eq(postComments.postId, postId))
    .orderBy(desc(postComments.createdAt), desc(postComments.id))
    .limit(500)
  return found.reverse().map(({ post_comments: { text, createdAt }, users: author }) => ({
    commentContent: text,
    createDate: dateTimeText(createdAt),
    qvuser: authorOf(author),
  }))
}
