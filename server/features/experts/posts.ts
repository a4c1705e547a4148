/*
 * Turns rows of posts, comments and users into the shapes the app shows. The two main readers
 * first run their own query, then collect the author ids from the result and look them up together
 * through readAuthors, whose map is joined back in memory. withComments takes what readPosts
 * returned, turns the text ids back into numbers and hangs the comments under their posts. Nothing
 * here writes, and which posts are read is up to the condition that the caller passes.
 */
import { and, asc, desc, eq, inArray, notExists, sql, type SQL } from 'drizzle-orm'
import type { PostComment, PostAuthor, Post } from '../../../src/features/experts/operations'
import { dateTimeText, shanghai } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import type { Database } from '../../database'
import { countyOf } from '../../person'
import { users } from '../../tables'
import { profiles } from '../profile/tables'
import { experts, postComments, postLikes, posts } from './tables'

/** Reads posts as this user sees them, the newest first. A guest has liked none. */
export async function readPosts(
  db: Database,
  user: number | null,
  which: SQL | undefined,
  { most = 10, after = 0 } = {},
): Promise<Post[]> {
  // A guest is looked up as user 0, so the same two conditions serve guests and members.
  const byUser = user ?? 0
  const whereLiked = and(eq(postLikes.postId, posts.id), eq(postLikes.userId, byUser))
  const whereCommented = and(eq(postComments.postId, posts.id), eq(postComments.authorId, byUser))
  // The counts and flags are subqueries, so a post keeps one row however many reactions it has;
  // joining the reactions would multiply rows and upset limit and offset. The id settles equal
  // times, which gives pages a fixed order: with most 10 and after 20, rows 21 to 30 come back.
  const found = await db
    .select({
      post: posts,
      expert: experts,
      likes: db.$count(postLikes, eq(postLikes.postId, posts.id)),
      comments: db.$count(postComments, eq(postComments.postId, posts.id)),
      isNotLiked: notExists(db.select().from(postLikes).where(whereLiked)).mapWith(Boolean),
      isNotCommented: notExists(db.select().from(postComments).where(whereCommented)).mapWith(Boolean),
    })
    .from(posts)
    .leftJoin(experts, eq(experts.id, posts.expertId))
    .where(which)
    .orderBy(desc(posts.createdAt), desc(posts.id))
    .limit(most)
    .offset(after)
  const authors = await readAuthors(
    db,
    found.map(({ post }) => post.authorId),
  )

  // Both flags are negative: isornodianzan is true as long as the user has not liked the post,
  // isornocomment as long as they have not commented on it.
  return found.map(({ post, expert, likes, comments, isNotLiked, isNotCommented }) => {
    // The foreign key ties a post to a user row, and readAuthors only left-joins the rest, so a
    // missing profile or expert row doesn't lose the author.
    const author = authors.get(post.authorId)!
    return {
      id: String(post.id),
      remarks: post.text,
      postTime: shanghai(post.createdAt).format('YYYY-MM-DD HH:mm'),
      location: author.farmAddress || null,
      imgList: pictureNames(post.pictures),
      givesize: likes,
      isornodianzan: isNotLiked,
      commentsize: comments,
      isornocomment: isNotCommented,
      type: post.crop ? { name: post.crop } : null,
      qvexperts: expert && { id: String(expert.id), expertsname: expert.name },
      qvuser: author,
    }
  })
}

/** Adds what others wrote under each post, for lists that show it. */
export async function withComments(db: Database, found: Post[]): Promise<Post[]> {
  // The 20 holds for each post, not for the whole list.
  const comments = await readComments(
    db,
    found.map(({ id }) => Number(id)),
    20,
  )
  // A post without comments has no entry in the map and gets an empty list.
  return found.map((post) => ({ ...post, qvCommentList: comments.get(Number(post.id)) ?? [] }))
}

/** By post. The oldest comes first; of very many, only the latest are read. */
export async function readComments(db: Database, postIds: number[], most = 500): Promise<Map<number, PostComment[]>> {
  const { id, postId, authorId, text, createdAt } = postComments
  // Counts within each post from the newest, so that one query can cap every post separately. With
  // most 20, a post with 25 comments loses its five oldest, which have places 21 to 25.
  const place = sql<number>`row_number() over (partition by ${postId} order by ${createdAt} desc, ${id} desc)`
  // SQL allows no window function in a where clause, so the places are computed in a subquery and
  // filtered outside it.
  const latest = db
    .select({ id, postId, authorId, text, createdAt, place: place.as('place') })
    .from(postComments)
    .where(inArray(postId, postIds))
    .as('latest')
  const found = await db
    .select()
    .from(latest)
    .where(sql`${latest.place} <= ${most}`)
    .orderBy(asc(latest.createdAt), asc(latest.id))
  const authors = await readAuthors(
    db,
    found.map((comment) => comment.authorId),
  )

  const comments = new Map<number, PostComment[]>()
  for (const comment of found) {
    const answer = {
      commentContent: comment.text,
      createDate: dateTimeText(comment.createdAt),
      qvuser: authors.get(comment.authorId)!,
    }
    // Appending keeps the order of the query, so each post's list also runs from oldest to newest.
    comments.set(comment.postId, [...(comments.get(comment.postId) ?? []), answer])
  }
  return comments
}

/** Who these users are to others. */
async function readAuthors(db: Database, userIds: number[]): Promise<Map<number, PostAuthor>> {
  const found = await db
    .select({ user: users, farmAddress: profiles.farmAddress, expertId: experts.id })
    .from(users)
    .leftJoin(profiles, eq(profiles.userId, users.id))
    .leftJoin(experts, eq(experts.userId, users.id))
    .where(inArray(users.id, userIds))
  // One value decides two fields: with an expert row, identities is null and eid is set; without
  // one, identities is 3 and eid stays undefined. The stored address is passed through countyOf
  // and not handed out as it is.
  return new Map(
    found.map(({ user, farmAddress, expertId }) => [
      user.id,
      {
        id: String(user.id),
        username: user.name,
        userHeadimg: user.headPicture ?? '/denglu.png',
        farmAddress: countyOf(farmAddress ?? ''),
        identities: expertId ? null : 3,
        eid: expertId ? String(expertId) : undefined,
      },
    ]),
  )
}
