import { subscribeProductQuotes, unsubscribeProductQuotes } from '../../../src/features/market/operations'
import { sample } from '../../sample'

export const samples = [
  sample(subscribeProductQuotes, { pid: 202 }),
  sample(unsubscribeProductQuotes, { name: '黄瓜' }),
]
