/*
 * Fills the community with growers, their posts, comments, likes and offers. The demo data names
 * people, while the tables want ids, so users are stored first and read back into maps from name
 * to id. Posts follow, then whatever refers to them. Experts are only read here, so they must be
 * stored beforehand, as must any author who is not among the growers.
 */
import { eq } from 'drizzle-orm'
import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { demoUser } from '../../demo'
import { madeUpPhone } from '../../madeUpPhone'
import { users } from '../../tables'
import { tellAuthor } from '../experts/notify'
import { experts, postComments, postLikes, posts } from '../experts/tables'
import { profiles } from '../profile/tables'
import { circlePosts } from './demoCircle'
import { offerPosts } from './demoOffers'
import { growers, type DemoPost } from './demoPeople'
import { questions } from './demoQuestions'
import { offers } from './tables'

/**
 * Ids run on from 201 through all three kinds, so inserting a circle post shifts the questions and
 * offers after it. A post that brings its own id keeps it, because the spread comes last.
 */
const written = [
  ...circlePosts.map((post) => ({ kind: 1 as const, ...post })),
  ...questions.map((post) => ({ kind: 2 as const, ...post })),
  ...offerPosts.map((post) => ({ kind: 3 as const, ...post })),
].map((post, place) => ({ id: 201 + place, ...post }))

/** Counted from the day on which the database is filled. */
const inDays = (days: number) => shanghai().startOf('day').add(days, 'day')

/** What growers of the village and from all over 山东 tell, ask and offer each other. */
export async function fill(db: Database) {
  await db.insert(users).values(
    growers.map(({ id, name, headPicture, since }) => ({
      id,
      name,
      headPicture,
      createdAt: inDays(-since).toDate(),
    })),
  )
  await db.insert(profiles).values(growers.map(({ id: userId, farmAddress }) => ({ userId, farmAddress })))

  // Reads all users, not just the growers added above, so that those stored earlier can write and
  // like too. Names must be unique: of two alike, the later id would win.
  const people = await db.select().from(users).orderBy(users.id)
  const idOf = new Map(people.map(({ id, name }) => [name, id]))
  const expertIdOf = new Map((await db.select().from(experts)).map(({ id, name }) => [name, id]))

  await db.insert(posts).values(
    written.map(({ id, kind, author, when, text, pictures = [], crop, expert = '' }) => ({
      id,
      kind,
      text,
      crop,
      authorId: idOf.get(author)!,
      expertId: expertIdOf.get(expert),
      pictures: pictures.map((name) => `${name}.jpg`).join(','),
      createdAt: writtenAt(when),
    })),
  )
  // Comment times add up in list order. If the first has 20 characters and the second 8, they come
  // 45 and 87 minutes after the post.
  await db.insert(postComments).values(
    written.flatMap(({ id: postId, when, comments = [] }) =>
      comments.map(([author, text], place) => ({
        postId,
        text,
        authorId: idOf.get(author)!,
        createdAt: writtenAt(when, minutesUntil(comments, place)),
      })),
    ),
  )
  // Inserting comments directly tells nobody, so those on the demo farmer's posts are read back
  // and passed to `tellAuthor` one by one.
  const toFarmer = db.select().from(postComments).innerJoin(posts, eq(posts.id, postComments.postId))
  for (const row of await toFarmer.where(eq(posts.authorId, demoUser.id))) {
    await tellAuthor(db, row.posts, row.post_comments)
  }
  // Starts at a different person depending on the id, so that the same people don't like
  // everything. Post 203 with 4 likes skips 3 and takes the next 4; authors are left out, and too
  // few people simply means fewer likes.
  await db.insert(postLikes).values(
    written.flatMap(({ id: postId, author, likes = 0 }) =>
      people
        .filter(({ name }) => name !== author)
        .slice(postId % 5, (postId % 5) + likes)
        .map(({ id: userId }) => ({ postId, userId })),
    ),
  )
  await db.insert(offers).values(
    written.flatMap(({ id: postId, author, offer }) => {
      // An empty list makes `flatMap` drop circle posts and questions.
      if (!offer) return []
      const {
        jin: [leastQuantity, quantity],
        days: [first, last],
        phone = madeUpPhone(idOf.get(author)!),
        ...goods
      } = offer
      // Days count from today, so 0 is today and offers stay current whenever the database is
      // filled.
      const period = { firstDay: dateText(inDays(first)), lastDay: dateText(inDays(last)) }
      return [{ postId, leastQuantity, quantity, phone, ...goods, ...period }]
    }),
  )
}

/** Each comment comes some forty minutes after the one before; a long one takes longer. */
const minutesUntil = (comments: [author: string, text: string][], place: number) =>
  comments.slice(0, place + 1).reduce((minutes, [, text]) => minutes + 40 + text.length / 4, 0)

/**
 * A plain number means hours before now; a pair means days ago and the hour of that day, so [2, 9]
 * is nine in the morning two days ago.
 */
function writtenAt(when: DemoPost['when'], minutesLater = 0) {
  const time = typeof when === 'number' ? shanghai().subtract(when, 'hour') : inDays(-when[0]).add(when[1], 'hour')
  return time.add(minutesLater, 'minute').toDate()
}
