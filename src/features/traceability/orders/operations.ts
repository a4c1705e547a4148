import { personalOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/** Trace codes that a user ordered, and where their printed labels go. */
export interface TraceCodeOrder {
  /** The buyer's user id. */
  id: number
  orderinfoid: number | string
  user_name: string
  mobile_phone: string
  farm_address: string
  trace_code_value: number
  /** What was ordered. */
  consume_info: string
  consume_time: string
  /** The first of its codes; they have been the buyer's since they were paid. */
  star_num?: number
}

/** 1 waits to be shipped, 2 is on its way, 0 isn't paid. */
export type OrderState = 1 | 2 | 0

/** The user's own; an administrator gets everybody's. Unpaid ones come as `recordsConsume`. */
export const listTraceCodeOrders = personalOperation<
  { isshowshop: OrderState },
  { traceCodeMessage_ShopInfo?: TraceCodeOrder[]; recordsConsume?: TraceCodeOrder[] }
>({ ...personal, key: 10907, user: 'userid' })

/** For administrators. The range is the order's own, and says that the right labels were packed. */
export const shipTraceCodes = personalOperation<
  { orderId: number | string; userid: number | string; starNum: string; endNum: string },
  string
>({ ...personal, key: '1090501', changes: 'once' })
