import { openOperation, personalOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/**
 * The lowest of the user's codes that stands on nothing yet, and up to where they follow it without a gap; code 924 when
 * there is none.
 */
export const getNextTraceCodeNumber = personalOperation<object, { sequence_code: number; sequence_end: number }>({
  ...personal,
  key: 1090506,
  user: 'userId',
})

/** Puts the codes from `starNum` up to `endNum`, without that one, on a batch for ever. */
export const activateTraceCodes = personalOperation<
  { plantInfoId: number | string; starNum: number | string; endNum: number | string },
  string
>({ ...personal, key: 1090502, user: 'userid', changes: 'once' })

export interface TraceCodeHome {
  username: string
  /** A path on the image host for uploads. */
  user_headimg: string
  /** Codes that stand on nothing yet. */
  trace_code: number
  trace_code_activate: number
}

export const getTraceCodeHome = personalOperation<object, { trace_coder_home: TraceCodeHome }>({
  ...personal,
  key: 10910,
  user: 'userid',
})

/** Codes that came or went. */
export interface TraceCodeRecord {
  info: string
  time: string
  value: number
}

export const listTraceActivationRecords = personalOperation<
  object,
  { qv_trace_code_consume_record: TraceCodeRecord[] }
>({ ...personal, key: 10902, user: 'userid' })

export const listTracePurchaseRecords = personalOperation<object, { qv_trace_code_produce_record: TraceCodeRecord[] }>({
  ...personal,
  key: 1090201,
  user: 'userid',
})

export interface TraceCodePackage {
  id: number
  setmeal_name: string
  /** In coins, yuan or beans, as the list says that it stands in. */
  setmeal_consume_value: number
  setmeal_get_trace_code_value: number
  /** 1 cash, 2 coins, 3 beans. */
  setmeal_consume_type: 1 | 2 | 3
}

export const listTraceCodePackages = openOperation<
  object,
  { lanmoneyMap: TraceCodePackage[]; caseMoneyMap: TraceCodePackage[]; nongbeanMap: TraceCodePackage[] }
>({ ...personal, key: 10905 })

export interface TraceCodePurchase {
  consumevalue: number
  tracecodevalue: number
  consumesetmealid: number
  consumeinfo: string
  /** 2 pays with coins and 3 with beans; 1 reports a cash payment, which has brought its codes already. */
  consumetype: 1 | 2 | 3
  /** 1 paid, -1 not paid. */
  ispaysuccess: 1 | -1
}

/** Code 706 refuses a purchase that the balance can't pay. */
export const addTraceCodeOrder = personalOperation<TraceCodePurchase, string>({
  ...personal,
  key: '10906',
  user: 'uid',
  changes: 'once',
})
