import { toast } from '@/runtime/feedback/toast'
import type { Response } from '@/runtime/phone/http'
import type { ReplyEnvelope } from '@/shell/operation'
import { orSayWhy } from '@/shell/orSayWhy'

/** Whether a camera is as its user wants it now, which they read either way. */
export async function isChanged(change: Promise<Response<ReplyEnvelope<string>>>, success: string): Promise<boolean> {
  const reply = await orSayWhy(change, '网络连接失败，请稍后重试。')
  if (!reply) return false
  const { code, msg } = reply.data
  if (code === 1) toast(success, { kind: 'success' })
  else toast(`操作失败，请稍后重试。${msg}`)
  return code === 1
}
