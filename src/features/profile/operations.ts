import { openOperation, personalOperation } from '@/shell/operation'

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

/** What an enterprise says about itself. */
export interface EnterpriseProfile {
  enterprisename: string
  enterprise_people: string
  enterprisephone: string
  farmaddress: string
  enterprisebrief: string
  /** What it sells. */
  enterpriseproduct: string
  /** 1 for its owner, who may change it. */
  roleid: number
  /** A name in the cloud picture store, or ''. */
  farmlogo: string
}

/** Open to everybody; `uid` names the user for whom it is shown, and not who asks. */
export const loadEnterpriseProfile = openOperation<
  { qiyeId: number | string; uid: string; pageIndex: 1 },
  EnterpriseProfile
>({ server: 'app', path: '/service/api', key: '207' })
