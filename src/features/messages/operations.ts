import { personalOperation } from '@/shell/operation'

const messages = { server: 'app', path: '/message/api' } as const

/** The newest message about one kind of business, and the page with all of them. */
export interface LatestMessage {
  /** What the kind is called. */
  type: string
  typeid: number
  link_url: string
  /** A name in the cloud picture store. */
  pic_head: string
  /** How many haven't been read. */
  is_view: number
  title: string
  sendDate: string
}

export interface CategoryState {
  category: MessageCategory
  is_view: number
}

/** 1 is what the system has to say, 2 what other users did, 3 activities, and 4 the shop. */
export type MessageCategory = '1' | '2' | '3' | '4'

export type BusinessTag =
  'vip_order_notic' | 'tag_expert_info' | 'tag_plant_info' | 'tag_extension_info' | 'tag_field_info'

export const getMessageOverview = personalOperation<
  object,
  { message_userinfo: LatestMessage[]; message_userinfo_category: CategoryState[] }
>({ ...messages, key: '200704', user: 'userid' })

interface MessageText {
  title: string
  content: string
  /** The link of the page that it is about, or ''; in a promotion the address of a picture. */
  link: string
}

/** The newest 200 of a category. */
export const listCategoryMessages = personalOperation<
  { category: string },
  { message_push_byCategory: (MessageText & { senDate: string })[] }
>({ ...messages, key: 200703, user: 'userid' })

export const markCategoryRead = personalOperation<{ catagoryId: MessageCategory }, string>({
  ...messages,
  key: 200707,
  user: 'userid',
  changes: 'repeatable',
})

/** The newest 200 about one kind of business. */
export const listTypeMessages = personalOperation<
  { typeid: string; businesstag: BusinessTag },
  { userinfo_bytype_info: (MessageText & { sendDate: string })[] }
>({ ...messages, key: 200702, user: 'userid' })

export const markTypeRead = personalOperation<{ businesstag: BusinessTag }, string>({
  ...messages,
  key: 200705,
  user: 'userid',
  changes: 'repeatable',
})
