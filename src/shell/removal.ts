import { confirm, type DialogOptions } from '@/runtime/feedback/dialog'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { succeeds } from './orSayWhy'
import { useIdempotencyKey, type IdempotencyKey } from './idempotencyKey'

/** Gives a function that deletes a thing once the user has agreed, and says how that went. Then the page shows what is left. */
export function useRemoval(showRest: () => unknown) {
  const idempotencyKey = useIdempotencyKey()
  return singleFlight(async (question: DialogOptions, send: (idempotencyKey: IdempotencyKey) => Promise<unknown>) => {
    if (!(await confirm(question))) return
    if (!(await succeeds(whileLoading('请稍等', () => send(idempotencyKey), { mask: true })))) return
    toast('删除成功', { kind: 'success' })
    await showRest()
  })
}
