import { personalOperation } from '@/shell/operation'

export interface UserProfile {
  baseinfo: {
    uname: string
    /** The head picture's path on the image host for uploads. */
    headimg: string | null
  }
  account: {
    /** 0 for a user without membership. */
    is_vip: number
    vip_level: number
    /** The membership's last day. */
    vip_endtime: string | null
  }
}

export const getUserProfile = personalOperation<object, UserProfile>({
  server: 'app',
  path: '/personal/api',
  key: 501,
  user: 'uid',
})
