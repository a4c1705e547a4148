import { openOperation, personalOperation } from '@/shell/operation'

const answers = { server: 'app', path: '/answer/api', user: 'uid' } as const

/** Whoever wrote a post or a comment. */
export interface PostAuthor {
  id: string
  username: string
  /** A path on the image host for uploads. */
  userHeadimg: string
  /** 0 to 3 stand for a badge beside the name. */
  identities?: number | string | null
  farmAddress?: string
  /** An expert's own id. */
  eid?: string
}

/** An answer or a comment under a post. */
export interface Answer {
  commentContent: string
  createDate?: string
  qvuser: PostAuthor
}

/** 1 a post of the farmers' circle, 2 a question, 3 an offer or a request for goods. */
export type PostKind = 1 | 2 | 3

/** Any kind of post; questions gave the record its name. */
export interface Question {
  id: string
  remarks: string
  postTime: string
  /** Where the author is. */
  location: string | null
  /** Picture names in the cloud picture store. */
  imgList: string[]
  givesize: number
  commentsize: number
  /** Whether the user has not liked the post, and not commented on it: false or 0 once they have. */
  isornodianzan: boolean | number
  isornocomment: boolean | number
  /** The crop that the post is about. */
  type: { name: string } | null
  /** The expert whom a question was put to. */
  qvexperts: { id: string; expertsname: string } | null
  qvuser: PostAuthor | null
  qvCommentList?: Answer[]
  /** The app's own note: an empty text while the post's actions are folded away. */
  content?: '' | 'content'
}

/**
 * `givesize` is the total that the user now sees. Only a like that is taken back carries the time, and by that
 * the server knows it.
 */
export const setPostLike = personalOperation<
  { id: string; type: PostKind | undefined; givesize: number; t?: number },
  string
>({ ...answers, key: '410', untimed: true, changes: 'repeatable' })

/** Refused with 401. */
export const commentOnPost = personalOperation<
  { infoId: string; comment: string; typeId: PostKind | undefined },
  string
>({ ...answers, key: '406', method: 'POST', changes: 'correctable' })

/** A post on its own page, with all that others wrote under it, the oldest first. */
export interface PostDetail {
  /** `isok` is 1 for whoever could follow the author and doesn't. */
  infoData: Question & { isok: number }
  qvComment: Answer[]
}

export const getPostDetail = openOperation<{ infoId: string; typeId: PostKind | undefined }, PostDetail>({
  ...answers,
  key: '405',
})

/** `types` is 1 to follow whoever wrote the post, and 2 to stop that. */
export const followPoster = personalOperation<
  { richApiId: string; userids: string; typeId: PostKind; types: 1 | 2 },
  string
>({ ...answers, key: '413', changes: 'repeatable' })
