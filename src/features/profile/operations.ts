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
    /** For an expert, the id under which farmers know them. */
    expertsid?: string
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
  /** Whether they ship what others have ordered. */
  isAdministrator: boolean
  /** Whose prices they follow. */
  mysubcirbed: {
    service_name: string
    /** A whole address. */
    service_img: string
  }[]
}

export const getUserProfile = personalOperation<object, UserProfile>({
  server: 'app',
  path: '/personal/api',
  key: 501,
  user: 'uid',
})

/** What users set about themselves. Null is what they never set. */
export interface ProfileSettings {
  userName: string
  title: string | null
  phone: string
  farmAddress: string | null
  /** The head picture's path on the image host for uploads. */
  logo: string | null
  farmName: string | null
  companyName: string | null
  contacts: string | null
  weixin: string | null
  bankNum: string | null
}

/** One of these at a time is saved. */
export interface SettingsChange {
  username?: string
  title?: string
  farmAddress?: string
  farmName?: string
  /** Older callers send back what they have read. It is their enterprise's name, which `saveEnterpriseProfile` changes. */
  companyName?: string
  contacts?: string
  weixin?: string
  bankNum?: string
}

/** With `info` it reads the settings of `uid`. Otherwise it saves a change for `id`, and `mes` is 1. */
export const editProfile = personalOperation<
  { uid?: string; info?: true; id?: string } & SettingsChange,
  ProfileSettings | { mes: 1 }
>({
  server: 'app',
  path: '/personal/api',
  key: '50108',
  changes: 'repeatable',
})

/** The picture becomes the user's head picture; the reply holds its path. */
export const uploadProfileLogo = personalOperation<{ file: File }, string>({
  server: 'app',
  path: '/personal/api',
  key: '50117',
  user: 'uid',
  method: 'POST',
  changes: 'upload',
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
  /** What stands in its small shop. */
  goods: Goods[]
}

export interface Goods {
  id: number
  title: string
  image: string
  /** In yuan per kilogram. */
  favourPrice: number
}

/** Open to everybody; `uid` names the user for whom it is shown, and not who asks. */
export const loadEnterpriseProfile = openOperation<
  { qiyeId: number | string; uid: string; pageIndex: 1 },
  EnterpriseProfile
>({ server: 'app', path: '/service/api', key: '207' })

export interface EnterpriseTexts {
  entername: string
  peoplename: string
  phone: string
  farmaddress: string
  fuwenben: string
  product: string
}

/** What its owner changes in it, and nothing else. Without an id it founds one, for which a name is enough. */
export const saveEnterpriseProfile = personalOperation<
  Partial<EnterpriseTexts> & { qiyeId: number | ''; farmlogo?: string },
  string
>({ server: 'app', path: '/service/api', key: '20701', changes: 'correctable' })

/** Ends what the user has open in the product's web mall. */
export const logoutMallSeller = openOperation<{ act: 'seller_logout' }, string>({
  server: 'mall',
  path: '/shop/index.php',
  untimed: true,
})

/** A farm's small shop. */
export interface Mall {
  info: { mid: number; sname: string; img: string }
  mall: Goods[]
}

export const getMyMall = personalOperation<object, { mymall: Mall }>({
  server: 'app',
  path: '/personal/api',
  key: 50109,
  user: 'uid',
})

/** How a farm grows one of its crops. */
export interface EnterpriseStandard {
  id: number
  product_id: number
  thumb_1: string
  name: string
  productname: string
  type: string
  envir_type: string
}

/** Open to everybody: `uid` names whose standards are shown. */
export const listEnterpriseStandards = openOperation<
  { uid: string },
  { enterpriseProductStandard: EnterpriseStandard[] | '' }
>({ server: 'app', path: '/myplant/api', key: 61071 })

/** An enterprise's shop in the product's mall; none has one yet. Open to everybody: `uid` is the enterprise's owner. */
export const getEnterpriseStoreId = openOperation<{ uid: string; phone: string }, { store_id: string }>({
  server: 'app',
  path: '/index/api',
  key: 5010802,
})

/** The same, for those who ask where plantings are kept. */
export const getEnterpriseStoreIdFromMyplant = openOperation<{ uid: string; phone: string }, { stroeId: string }>({
  server: 'app',
  path: '/myplant/api',
  key: 5010802,
})
