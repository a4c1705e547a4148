import { singleFlight } from '@/runtime/feedback/singleFlight'
import { openOverlay } from '@/runtime/feedback/overlay'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { RequestFailed } from '@/runtime/phone/http'
import type { BusinessTag } from '@/shell/operations'
import { validateNongBean, validateNongBeanStock } from './beans'

/**
 * Takes the beans that something costs: `if (await payWithBeans('experts_question_add')) …`. A user who has too few
 * is offered ways to get some. An item that is named costs its beans once a day, otherwise each use does.
 */
export const payWithBeans = singleFlight(async (businessTag: BusinessTag, item?: string): Promise<boolean> => {
  const charge = () =>
    item ? validateNongBean(businessTag, `${businessTag}_${item}`) : validateNongBeanStock(businessTag)
  const code = await whileLoading('请稍候', charge).catch((error: unknown) => {
    if (!(error instanceof RequestFailed)) throw error
    toast('网络请求失败')
  })
  if (code && code !== 1) await openOverlay(() => import('./BeanPurchaseDialog.vue'), {})
  return code === 1
})
