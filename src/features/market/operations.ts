import { personalOperation } from '@/shell/operation'

/** A product whose prices the user follows. */
export interface QuoteSubscription {
  type2value: string
  /** A path among the catalogue's pictures. */
  img: string
  /** Yuan per kilogram, the newest first. */
  zzprices: { price: number }[]
}

/** Refused with another code than 1 when the user follows them already. */
export const subscribeProductQuotes = personalOperation<{ pid: number | string }, QuoteSubscription>({
  server: 'app',
  path: '/personal/api',
  key: 50113,
  user: 'id',
  changes: 'once',
})

/** Ends it for the product of this name. */
export const unsubscribeProductQuotes = personalOperation<{ name: string }, string>({
  server: 'app',
  path: '/personal/api',
  key: 5011303,
  user: 'uid',
  changes: 'repeatable',
})
