import { openOperation, personalOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/** What buyers see of a grower on their trace pages: 0 shows a piece, 1 hides it. */
export interface TracePageSettings {
  /** A few words on the farm. */
  enterprise: 0 | 1
  /** The way to its shop. */
  shop: 0 | 1
  /** Whether buyers may leave a message. */
  words: 0 | 1
  /** How to reach the farm. */
  phone: 0 | 1
}

export const getTracePageSettings = personalOperation<object, { tracecode_leaving_message_config: TracePageSettings }>({
  ...personal,
  key: 10903,
  user: 'userid',
})

/** What isn't sent stays as it is, so that two phones don't undo each other's changes. */
export const saveTracePageSettings = personalOperation<Partial<TracePageSettings>, string>({
  ...personal,
  key: 1090301,
  user: 'userid',
  changes: 'repeatable',
})

export interface TraceMessage {
  time: string
  info: string
}

/** What buyers wrote, the latest first. */
export const listTraceMessages = personalOperation<object, { trace_code_leaving_messageInfo: TraceMessage[] }>({
  ...personal,
  key: 10904,
  user: 'userid',
})

export interface NewTraceMessage {
  /** Whom the form was opened for. The message goes to the batch's grower in any case. */
  userid: string
  info: string
  /** Where the buyer stands, as "longitude,latitude"; '' when they didn't say. Not kept. */
  ip: string
  plantinfoid: string
}

export const addTraceMessage = openOperation<NewTraceMessage, string>({
  ...personal,
  key: '1090401',
  changes: 'correctable',
})
