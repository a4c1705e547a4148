import { storage } from '@/runtime/phone/storage'

/** The speech service's access token; '' until a page has fetched one. */
export const $token = (): string => storage.get('baidutoken')
