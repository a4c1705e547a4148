import {
  commentOnPost,
  getPostDetail,
  setPostLike,
  type Answer,
  type PostKind,
  type Question,
} from '@/features/experts/operations'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { ask, fetchResult } from '@/shell/ask'
import { succeeds } from '@/shell/orSayWhy'
import { $getUid } from '@/shell/user'

/** Folds a post's actions away, or brings them out. */
export const areActionsFolded = (post: Question) => post.content === ''
export const toggleActions = (post: Question) => (post.content = areActionsFolded(post) ? 'content' : '')

/** The servers write "not liked", as a flag or as a number. */
export const hasLiked = (post: Question) => Number(post.isornodianzan ?? 1) === 0

/** Likes a post, or takes the like back. The user sees it at once, whatever becomes of the request. */
export function toggleLike(post: Question, type?: PostKind) {
  const isTakenBack = hasLiked(post)
  post.isornodianzan = isTakenBack
  post.givesize += isTakenBack ? -1 : 1
  const { id, givesize } = post
  void ask(setPostLike, { id, type, givesize, ...(isTakenBack ? { t: Date.now() } : {}) })
}

/** Puts a comment under a post. The user sees it at once; it goes again, with false, if the server won't have it. */
export async function comment(post: Question, text: string, typeId?: PostKind): Promise<boolean> {
  const own: Answer = { commentContent: text, qvuser: { id: $getUid() ?? '', username: '我', userHeadimg: '' } }
  const comments = (post.qvCommentList ||= [])
  comments.push(own)

  const request = succeeds(fetchResult(commentOnPost, { infoId: post.id, comment: text, typeId }), '评论提交失败')
  if (!(await whileLoading('加载中', () => request, { mask: true }))) {
    comments.splice(comments.indexOf(own), 1)
    return false
  }
  toast('评论成功')
  void readComments(post, typeId)
  return true
}

/** Others may have written meanwhile. */
async function readComments(post: Question, typeId?: PostKind) {
  const { data } = await ask(getPostDetail, { infoId: post.id, typeId })
  if (data.result) post.qvCommentList = data.result.qvComment
}
