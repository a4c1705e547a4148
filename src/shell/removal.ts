import { confirm, type Question } from '@/runtime/feedback/dialog'
import { once } from '@/runtime/feedback/once'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { succeeds } from './orSayWhy'
import { useWish, type Wish } from './wish'

/** Gives a function that deletes a thing once the user has agreed, and says how that went. Then the page shows what is left. */
export function useRemoval(showRest: () => unknown) {
  const wish = useWish()
  return once(async (question: Question, send: (wish: Wish) => Promise<unknown>) => {
    if (!(await confirm(question))) return
    if (!(await succeeds(whileLoading('请稍等', () => send(wish), { mask: true })))) return
    toast('删除成功', { kind: 'success' })
    await showRest()
  })
}
