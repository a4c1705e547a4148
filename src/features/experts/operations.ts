import type { ProductId } from '@/features/standards/operations'
import { openOperation, personalOperation } from '@/shell/operation'
import type { PictureNameList } from '@/shell/pictures'

const everybodys = { server: 'app', path: '/answer/api' } as const
const answers = { ...everybodys, user: 'uid' } as const

/** The author of a post or a comment. */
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
export interface PostComment {
  commentContent: string
  createDate?: string
  qvuser: PostAuthor
}

/** 1 a post of the farmers' circle, 2 a question, 3 an offer or a request for goods. */
export type PostKind = 1 | 2 | 3

/** Any kind of post. */
export interface Post {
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
  qvCommentList?: PostComment[]
  /** The app's own note: an empty text while the post's actions are folded away. */
  content?: '' | 'content'
}

/** A post as its author's timeline shows it. */
export interface DayPost {
  id: string
  /** Its first four pictures. */
  pic: PictureNameList
  /** How many it has. */
  sfm: number
  remarks: string
}

/** A user's posts of one day. */
export interface DayGroup {
  day: number
  month: number
  list: DayPost[]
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

/** For the user's own circle posts and offers. Questions stay: their beans are spent. */
export const deletePost = personalOperation<{ id: string }, string>({ ...answers, key: '411', changes: 'once' })

/** A post on its own page, with all that others wrote under it, the oldest first. */
export interface PostDetail {
  /** `isok` is 1 where the user doesn't follow the author. */
  infoData: Post & { isok: number }
  qvComment: PostComment[]
}

export const getPostDetail = openOperation<{ infoId: string; typeId: PostKind | undefined }, PostDetail>({
  ...answers,
  key: '405',
})

/** `types` is 1 to follow the author of the post, and 2 to stop following. */
export const followPoster = personalOperation<
  { richApiId: string; userids: string; typeId: PostKind; types: 1 | 2 },
  string
>({ ...answers, key: '413', changes: 'repeatable' })

/** The forum, or its questions about one crop. An empty page is the last. */
export const listQuestionFeed = openOperation<
  { pageIndex: number; subParam: string },
  { qvanswers: { answer_answer: Post[] | '' } }
>({ ...answers, key: '4021' })

export const listCropQuestions = openOperation<{ prductId: string; pageIndex: 1 }, { qvanswer: Post[] }>({
  ...everybodys,
  key: '408',
})

/** Costs beans, which have to be taken before; without them it is refused. */
export const askExpertQuestion = personalOperation<
  {
    askTitle: string
    content: ' '
    productId: ProductId
    /** 1 where no expert was chosen. */
    expertId: string | 1
    imgSrc: PictureNameList
  },
  string
>({ ...answers, key: '40201', method: 'POST', changes: 'correctable' })

/** What was put to the user as an expert and waits for their answer. Users who are no experts get none. */
export const listWaitingQuestions = personalOperation<object, Post[]>({ ...answers, key: '40206' })

export interface ExpertProfile {
  id: string
  expertsname: string
  /** A path on the image host. */
  expertspict: string
  /** What they know best. */
  expertstype: string
  /** The crops that they advise on. */
  expertsproduct: string
  expertsinfo: string
  /** The number of one of the `expertFields`. */
  expertsfield: string
}

export const listExpertCategories = openOperation<
  { uid: 1 },
  { categoryList: { name: string; product: string; subCategoryList: ExpertProfile[] }[] }
>({ ...everybodys, key: 409 })

/** All experts, and how many answers they have given. */
export const listExperts = openOperation<
  { pageIndex?: 1 },
  { qvexPerts_zhuanjia: ExpertProfile[]; answerLength: number }
>({ ...everybodys, key: '416' })

export const getExpertProfile = openOperation<{ eid: string }, ExpertProfile>({ ...everybodys, key: 40401 })

/** The questions that an expert has answered. `userId` is the user who reads them. */
export const listExpertAnswers = openOperation<
  { userId: string | null; pageIndex: number; expertsid: string },
  { answerInfoMap: DayGroup[] }
>({ ...everybodys, key: '40205' })

/** The head picture of the latest circle post's author, a path on the image host for uploads. */
export const getForumHeadImage = openOperation<object, string>({ ...everybodys, key: '419' })
