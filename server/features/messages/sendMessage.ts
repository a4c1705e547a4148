import type { Database } from '../../database'
import { messages, type MessageKind } from './tables'

export interface Message {
  kind: MessageKind
  title: string
  content: string
  link?: string
  /** Of what it tells, such as a comment or a day's work. A later message about the same takes its place. */
  about?: string
}

/** Leaves a message in a user's inbox, as part of what it tells of. */
export async function sendMessage(transaction: Database, userId: number, message: Message, createdAt = new Date()) {
  const { title, content, link } = message
  await transaction
    .insert(messages)
    .values({ userId, ...message, createdAt })
    .onConflictDoUpdate({ target: [messages.userId, messages.kind, messages.about], set: { title, content, link } })
}
