/*
 * Sends the author of a post a message when somebody else comments on it. The commenter's name
 * goes into the title, and an expert's comment on a question gets a message kind of its own. All
 * reads and the sending use the caller's transaction.
 */
import type { Database } from '../../database'
import { own } from '../../own'
import { users } from '../../tables'
import { sendMessage } from '../messages/sendMessage'
import { experts, postComments, posts } from './tables'

type Post = typeof posts.$inferSelect
type Comment = typeof postComments.$inferSelect

const called = { 1: '圈子动态', 2: '提问', 3: '供求信息' }

/** Whoever wrote a post reads what others say about it: an expert's answer to a question lies apart. */
export async function tellAuthor(transaction: Database, post: Post, { id, authorId, text, createdAt }: Comment) {
  if (post.authorId === authorId) return
  const { name } = await own(transaction, authorId, users).get()
  // The kind is tested first, so the experts are only queried for questions.
  const isAnswer = post.kind === 2 && Boolean(await own(transaction, authorId, experts).find())
  const what = `您的${called[post.kind]}“${shortened(post.text)}”`
  const message = isAnswer
    ? ({ kind: 'tag_expert_info', title: `${name}专家回答了您的提问` } as const)
    : ({ kind: '2', title: `${name}评论了您的${called[post.kind]}` } as const)
  const told = {
    ...message,
    content: `${what}
${name}：${text}`,
    about: `comment ${id}`,
  }
  await sendMessage(transaction, post.authorId, told, createdAt)
}

/**
 * Spreading counts whole code points, so an emoji isn't cut in half: 30 stay as they are, 31
 * become 30 and '…'.
 */
const shortened = (text: string) => ([...text].length > 30 ? `${[...text].slice(0, 30).join('')}…` : text)
