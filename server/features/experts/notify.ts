import { eq } from 'drizzle-orm'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { users } from '../../tables'
import { sendMessage } from '../messages/sendMessage'
import { experts, postComments, posts } from './tables'

type Post = typeof posts.$inferSelect
type Comment = typeof postComments.$inferSelect

const called = { 1: '圈子动态', 2: '提问', 3: '供求信息' }

/** The page on which a post stands with all that was said about it. */
const linkTo = ({ id, kind }: Post) =>
  kind === 2
    ? `/pages/Question/answer/answerlist/answerlist?infoId=${id}&typeId=2`
    : `/pages/plant/nongyou?infoId=${id}&typeId=${kind}`

/** The expert to whom a question was put learns of it. A corrected question is told again in the place of the first. */
export async function tellExpert(transaction: Database, question: Post) {
  if (!question.expertId) return
  const [expert] = await shared(transaction).select().from(experts).where(eq(experts.id, question.expertId))
  if (!expert || expert.userId === question.authorId) return
  const { name } = await own(transaction, question.authorId, users).get()
  const told = {
    kind: 'tag_expert_info',
    title: `${name}向您提问`,
    content: question.text,
    link: linkTo(question),
    about: `question ${question.id}`,
  } as const
  await sendMessage(transaction, expert.userId, told, question.createdAt)
}

/** The author of a post reads what others say about it; an expert's answer to a question lies apart. */
export async function tellAuthor(transaction: Database, post: Post, { id, authorId, text, createdAt }: Comment) {
  if (post.authorId === authorId) return
  const { name } = await own(transaction, authorId, users).get()
  const isAnswer = post.kind === 2 && Boolean(await own(transaction, authorId, experts).find())
  const what = `您的${called[post.kind]}“${shortened(post.text)}”`
  const message = isAnswer
    ? ({ kind: 'tag_expert_info', title: `${name}专家回答了您的提问` } as const)
    : ({ kind: '2', title: `${name}评论了您的${called[post.kind]}` } as const)
  const told = {
    ...message,
    content: `${what}
${name}：${text}`,
    link: linkTo(post),
    about: `comment ${id}`,
  }
  await sendMessage(transaction, post.authorId, told, createdAt)
}

const shortened = (text: string) => ([...text].length > 30 ? `${[...text].slice(0, 30).join('')}…` : text)
