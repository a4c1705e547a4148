import {
  commentOnPost,
  getPostDetail,
  setPostLike,
  type PostComment,
  type PostKind,
  type Post,
} from '@/features/experts/operations'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { ask, fetchResult } from '@/shell/ask'
import { asUser } from '@/shell/asUser'
import { succeeds } from '@/shell/orSayWhy'
import { $imgAddress } from '@/shell/settings'
import { $getUid } from '@/shell/user'
import { idempotencyKeyFor, type IdempotencyKey } from '@/shell/idempotencyKey'

/** Folds a post's actions away, or brings them out. */
export const areActionsFolded = (post: Post) => post.content === ''
export const toggleActions = (post: Post) => (post.content = areActionsFolded(post) ? 'content' : '')

/** The servers write "not liked" and "not commented", as a flag or as a number. */
export const hasLiked = (post: Post) => Number(post.isornodianzan ?? 1) === 0
const hasCommented = (post: Post) => Number(post.isornocomment ?? 1) === 0

const iconOf = (name: string, isDone: boolean) => `${$imgAddress}/icon/${name}${isDone ? 'hou' : 'qian'}.png`
/** Each is coloured once the user has done it. */
export const likeIcon = (post: Post) => iconOf('dianzan', hasLiked(post))
export const commentIcon = (post: Post) => iconOf('pinglun', hasCommented(post))

/** Likes a post, or takes the like back. A user sees it at once, whatever becomes of the request. */
export const toggleLike = (post: Post, type?: PostKind) => asUser(() => changeLike(post, type))

function changeLike(post: Post, type?: PostKind) {
  const isTakenBack = hasLiked(post)
  post.isornodianzan = isTakenBack
  post.givesize += isTakenBack ? -1 : 1
  const { id, givesize } = post
  void ask(setPostLike, { id, type, givesize, ...(isTakenBack ? { t: Date.now() } : {}) })
}

/** Whether the servers have a comment now; the user has been told either way. */
export async function sendComment(
  infoId: string,
  comment: string,
  idempotencyKey: IdempotencyKey,
  typeId?: PostKind,
): Promise<boolean> {
  const refusal = !$getUid() ? '无法提交,未获取到当前用户' : !comment.trim() && '请输入评论内容'
  if (refusal) {
    toast(refusal)
    return false
  }
  const fields = { infoId, comment, typeId }
  const request = succeeds(
    fetchResult(commentOnPost, fields, idempotencyKeyFor(infoId, idempotencyKey)),
    '评论提交失败',
  )
  const isSent = await whileLoading('加载中', () => request, { mask: true })
  if (isSent) toast('评论成功')
  return isSent
}

/** Puts a comment under a post. The user sees it at once; it goes again, with false, if the server won't have it. */
export async function comment(
  post: Post,
  text: string,
  idempotencyKey: IdempotencyKey,
  typeId?: PostKind,
): Promise<boolean> {
  const own: PostComment = { commentContent: text, qvuser: { id: $getUid() ?? '', username: '我', userHeadimg: '' } }
  const comments = (post.qvCommentList ||= [])
  comments.push(own)
  if (!(await sendComment(post.id, text, idempotencyKey, typeId))) {
    comments.splice(comments.indexOf(own), 1)
    return false
  }
  void readComments(post, typeId)
  return true
}

/** Others may have written meanwhile. */
async function readComments(post: Post, typeId?: PostKind) {
  const { data } = await ask(getPostDetail, { infoId: post.id, typeId })
  if (data.result) post.qvCommentList = data.result.qvComment
}
