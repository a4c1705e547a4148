import { toast } from '@/runtime/feedback/toast'
import type { Link } from '@/runtime/pages/route'
import { openPage } from '@/runtime/pages/stack'
import { RequestFailed } from '@/runtime/phone/http'
import { storage } from '@/runtime/phone/storage'
import { ask } from '@/shell/ask'
import { $getNowFormatDate } from '@/shell/dates'
import { isNotEmpty } from '@/shell/empty'
import { chargeBeans, type BusinessTag } from '@/shell/operations'
import { $getUid } from '@/shell/user'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'

/** 1 when the beans were taken; the others refuse the charge, and the page offers to buy beans. */
export type ChargeCode = 1 | 110 | 701 | 702 | 703 | 704

const refusals = [110, 701, 702, 703, 704]

/**
 * Takes the beans that something costs on every use. Without a clear answer it throws `RequestFailed`: the page
 * neither goes on nor offers beans.
 */
export const validateNongBeanStock = async (businessTag: BusinessTag): Promise<ChargeCode> =>
  (await charge(businessTag, businessTag)).code

/** Takes the beans that an item costs once a day; the flag names the item. It throws like `validateNongBeanStock`. */
export const validateNongBean = async (businessTag: BusinessTag, flag: string): Promise<ChargeCode> =>
  (await chargeOnceADay(businessTag, flag)).code

/** Opens a page that costs beans once a day, or says why it stays closed. */
export async function $validateNongBean(businessTag: BusinessTag, flag: string, page: Link) {
  const { code, msg } = await chargeOnceADay(businessTag, flag)
  if (code === 1) await openPage(page)
  else toast(msg, { mask: code !== 704 })
}

async function chargeOnceADay(businessTag: BusinessTag, flag: string): Promise<Charge> {
  const dayFlag = `${$getUid()}_${flag}_${$getNowFormatDate()}`
  // The charge that used the last beans left a 0.
  if (isNotEmpty(storage.get(dayFlag))) return { code: 1, msg: '' }
  const done = await charge(businessTag, flag)
  if (done.code === 1) storage.set(dayFlag, done.beansNum)
  return done
}

interface Charge {
  code: ChargeCode
  msg: string
  beansNum?: number
}

/** The items whose charge the server hasn't answered yet. */
const underWay = new Set<string>()

async function charge(businessTag: BusinessTag, item: string): Promise<Charge> {
  // A second tap asks for nothing; the first one goes on.
  if (underWay.has(item)) throw new RequestFailed()
  underWay.add(item)
  try {
    // Beans that were taken, and the answer lost, count for the next time.
    const response = await ask(chargeBeans, { businessTag }, idempotencyKeyFor(item))
    const { code, msg, result } = response.data
    if (code === 1 && result) {
      storage.set(`${$getUid()}_beansNum`, result.beansNum)
      return { code, msg, beansNum: result.beansNum }
    }
    if (refusals.includes(code)) return { code: code as ChargeCode, msg }
    throw new RequestFailed(response)
  } finally {
    underWay.delete(item)
  }
}
