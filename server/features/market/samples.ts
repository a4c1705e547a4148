import { subscribeProductQuotes } from '../../../src/features/market/operations'
import { sample } from '../../sample'

export const samples = [sample(subscribeProductQuotes, { pid: 202 })]
