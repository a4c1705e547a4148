import type { Database } from '../../database'
import { messages } from './tables'

/** The inbox keeps four categories (system, interaction, activities, shop) and four kinds of business apart. */
export type MessageKind =
  '1' | '2' | '3' | '4' | 'vip_order_notic' | 'tag_expert_info' | 'tag_plant_info' | 'tag_extension_info'

export interface Message {
  kind: MessageKind
  title: string
  content: string
  link?: string
}

/** Leaves a message in a user's inbox, as part of what it tells of. */
export async function tell(transaction: Database, userId: number, message: Message, createdAt = new Date()) {
  await transaction.insert(messages).values({ userId, ...message, createdAt })
}
