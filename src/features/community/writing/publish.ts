import { toast, whileLoading } from '@/runtime/feedback/toast'
import { succeeds } from '@/shell/orSayWhy'

/** Sends a new post. Gives whether the servers have it; the user has been told either way. */
export async function publish(send: () => Promise<unknown>): Promise<boolean> {
  const isPublished = await succeeds(whileLoading('请稍等', send, { mask: true }))
  if (isPublished) toast('发布成功', { kind: 'success' })
  return isPublished
}
