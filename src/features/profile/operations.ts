import { personalOperation } from '@/shell/operation'

export interface UserProfile {
  baseinfo: {
    uname: string
    /** The head picture's path on the image host for uploads. */
    headimg: string | null
    /** On how many days in a row they have signed in for their reward. */
    qdday: number
    /** By this code friends name who invited them. */
    extensionCode: string
  }
  account: {
    /** 0 for a user without membership. */
    is_vip: number
    vip_level: number
    /** The membership's last day. */
    vip_endtime: string | null
    /** Coins, beans and points. */
    lanmoney_value: number
    nongbean_value: number
    credit_value: number
  }
  /** 1 once they have signed in today. */
  signState: number
}

export const getUserProfile = personalOperation<object, UserProfile>({
  server: 'app',
  path: '/personal/api',
  key: 501,
  user: 'uid',
})
