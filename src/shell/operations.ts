import { openOperation, personalOperation } from './operation'

/** A newer package of the app. */
export interface AppUpdate {
  note: string
  /** 0 lets the user decline. */
  force: number | string
  url: string
  version: number | string
}

/** Code 1 when there is a newer package than this version. */
export const checkAppUpdate = openOperation<{ version: string }, { list: AppUpdate[] }>({
  server: 'iot',
  path: '/control/api',
  key: 2999,
  untimed: true,
})

/** What the servers make up as long as no real source of it is connected. */
export type DemoContent = 'registers' | 'weather' | 'prices' | 'dealers'

/** Which contents are demo data now. */
export const listDemoContents = openOperation<object, DemoContent[]>({
  server: 'app',
  path: '/util/api',
  key: 'demoContents',
})

/** What beans are charged for. */
export type BusinessTag = 'channel_look_bean_add' | 'experts_question_add' | 'market_quotation_home_del'

/** What each of them costs. */
export const beanPrices: Record<BusinessTag, number> = {
  channel_look_bean_add: 2,
  experts_question_add: 5,
  market_quotation_home_del: 1,
}

/** Takes the beans that something costs, and gives the beans left; 110 and 701 to 704 refuse the charge. */
export const chargeBeans = personalOperation<{ businessTag: BusinessTag }, { beansNum: number }>({
  server: 'app',
  path: '/account/api',
  key: 2001,
  user: 'uid',
  changes: 'once',
})

const pay = { server: 'app', path: '/pay/api', user: 'userid' } as const

export interface PaymentOrder {
  /** Signed by the server, for the phone's payment service. */
  orderPay: string
  out_trade_no: string
}

export interface PaymentOrderFields {
  setmealid: number | string
  /** In yuan. */
  money: number | string
  /** Both say what is paid. */
  body: string
  subject: string
  buytime: 30
  /** 1 is Alipay, 2 WeChat Pay. */
  consumeType: 1 | 2
  IP: '127.0.0.1'
}

export const createPaymentOrder = personalOperation<PaymentOrderFields, PaymentOrder>({
  ...pay,
  key: 1103,
  changes: 'once',
})

/** Answers with code 114 when the order is paid and 113 when it isn't. */
export const queryPaymentResult = personalOperation<{ orderon: string }, string>({ ...pay, key: 1107 })
