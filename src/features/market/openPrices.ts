import { openPage } from '@/runtime/pages/stack'

/** What a product brings at every market. */
export const openPrices = (type2name: string) => openPage('/pages/market/marketDetail/marketDetail', { type2name })
