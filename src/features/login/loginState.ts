import { storage } from '@/runtime/phone/storage'

/** How the user last signed in at the greenhouse front; its older list renews a WeChat sign-in by itself. */
const ways = { weixin: 1, account: 2 }

export const rememberWayIn = (way: keyof typeof ways) => storage.set('loginState', ways[way])

export const cameWithAccount = () => storage.get('loginState') === ways.account
