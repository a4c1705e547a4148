/*
 * Gives every list of messages the same shape, so that a page can load it and mark it read without
 * knowing which requests stand behind it. Two factories build the lists, one by category and one
 * by kind of business, and turn the servers' rows into `ShownMessage`. Loading marks nothing as
 * read; the caller has to do that separately.
 */
import { fetchResult } from '@/shell/ask'
import {
  listCategoryMessages,
  listTypeMessages,
  markCategoryRead,
  markTypeRead,
  type BusinessTag,
  type MessageCategory,
} from './operations'

export interface ShownMessage {
  date: string
  title: string
  content: string
  picture?: string
  /** The page to which a tap leads. */
  link?: string
}

export interface MessageList {
  title: string
  empty: string
  /** `info` is what the inbox says of the list that it opens. */
  load: (info: string) => Promise<ShownMessage[]>
  markRead: () => Promise<unknown>
}

/**
 * The first two characters of the title go into the empty text: 系统通知 gives 您暂时还没有系统消息通知！
 */
const ofCategory = (title: string, catagoryId: MessageCategory): MessageList => ({
  title,
  empty: `您暂时还没有${title.slice(0, 2)}消息通知！`,
  async load(info) {
    // An empty `info` falls back to the list's own category, while `markRead` uses that one in any
    // case.
    const found = await fetchResult(listCategoryMessages, { category: info || catagoryId })
    return (found?.message_push_byCategory ?? []).map(({ senDate, title, content, link }) => ({
      date: senDate,
      title,
      content,
      link,
    }))
  },
  markRead: () => fetchResult(markCategoryRead, { catagoryId }),
})

const ofBusiness = (title: string, businesstag: BusinessTag, { isPictured = false } = {}): MessageList => ({
  title,
  empty: `您暂时还没有${title}！`,
  // The type id comes from the inbox alone; unlike a category, it has no fallback here.
  async load(typeid) {
    const found = await fetchResult(listTypeMessages, { typeid, businesstag })
    // A missing result becomes an empty list. In a pictured list the servers' `link` is the
    // address of a picture, so it moves to `picture` and the message leads nowhere.
    return (found?.userinfo_bytype_info ?? []).map(({ sendDate, title, content, link }) => ({
      date: sendDate,
      title,
      content,
      ...(isPictured ? { picture: link } : { link }),
    }))
  },
  markRead: () => fetchResult(markTypeRead, { businesstag }),
})

/** In what the eight lists of messages differ. */
export const messageLists = {
  system: ofCategory('系统通知', '1'),
  interaction: ofCategory('互动消息', '2'),
  activities: ofCategory('活动消息', '3'),
  shop: ofCategory('商城消息', '4'),
  membership: ofBusiness('会员提醒', 'vip_order_notic'),
  experts: ofBusiness('专家问答', 'tag_expert_info'),
  plantings: ofBusiness('种植管理', 'tag_plant_info'),
  promotion: ofBusiness('推广提醒', 'tag_extension_info', { isPictured: true }),
}
