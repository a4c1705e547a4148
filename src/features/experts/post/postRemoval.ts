import { useHandBack } from '@/runtime/pages/handBack'
import { goBack } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { useRemoval } from '@/shell/removal'
import { submitState } from '../handBacks'
import { deletePost } from '../operations'

/** For the page of a post that is the user's own: gives a function that deletes it and leaves the page. */
export function usePostRemoval() {
  const tellOpener = useHandBack(submitState)
  const remove = useRemoval(() => {
    tellOpener(true)
    return goBack()
  })
  const question = { title: '确定要删除吗？', text: '别人的评论会一起删除，不能恢复。' }
  return (id: string) => remove(question, (idempotencyKey) => fetchResult(deletePost, { id }, idempotencyKey))
}
