import { openDialler } from '@/runtime/phone/calls'
import { validateNongBean, validateNongBeanStock } from './beans'
import { alipayOrder } from './cash'

const callPhone = async (number: string): Promise<1 | -1> => ((await openDialler(number)) ? 1 : -1)

/** A greeting for an hour from 0 to 23. */
function datetimeInfo(hour: number): string {
  if (hour < 6) return '凌晨好！'
  if (hour < 9) return '早上好！'
  if (hour < 12) return '上午好！'
  if (hour < 14) return '中午好！'
  if (hour < 17) return '下午好！'
  if (hour < 19) return '傍晚好！'
  if (hour < 22) return '晚上好！'
  return '快睡觉吧！'
}

/** Cash, beans, and two small services for the pages that ask for them. */
export const PayHelper = {
  alipayOrder,
  validateNongBeanStock,
  validateNongBean,
  callPhone,
  datetimeInfo,
}
