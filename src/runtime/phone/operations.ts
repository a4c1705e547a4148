/** Phone services that a browser lacks are simulated by our own server. Both sides read these declarations. */

export const phoneServer = '/phone'

/** Of the form in which the server knows every operation of the app. */
export interface PhoneOperation<Fields, Result> {
  server: 'phone'
  /** Below `phoneServer`. */
  path: string
  method: 'POST'
  personal: false
  bare: false
  /** Asked again, it comes to the same. */
  changes?: 'repeatable'
  /** Only there for the types. */
  readonly types?: { fields: Fields; reply: { code: number; msg: string; result: Result | '' } }
}

const operation = <Fields, Result>(path: string, changes?: 'repeatable'): PhoneOperation<Fields, Result> => ({
  server: 'phone',
  path,
  method: 'POST',
  personal: false,
  bare: false,
  changes,
})

export type LoginProvider = 'weixin' | 'qq' | 'sinaweibo'

/** Who the user is to a login provider. */
export interface ProviderIdentity {
  openid: string
  /** Proves to a server, once and for a few minutes, that the provider logged this user in. */
  code: string
  nickName: string
  /** Empty when the account has no picture. */
  avatarUrl: string
}

/** `agreed` is true when the user has just said yes; otherwise only an earlier yes counts, and without one comes ''. */
export const identifyUser = operation<{ provider: LoginProvider; agreed: boolean }, ProviderIdentity>(
  '/identity',
  'repeatable',
)

/** Where this phone's user can log in. */
export const listLoginProviders = operation<object, LoginProvider[]>('/identity/providers')

export type PaymentProvider = 'alipay' | 'wxpay'

/** Pays what a signed order asks for. Asked again for the same order, it takes nothing more. */
export const payOrder = operation<{ provider: PaymentProvider; order: string }, string>('/payment', 'repeatable')

/** In degrees, WGS 84. */
export interface Position {
  longitude: number
  latitude: number
}

/** Where a position is, as far as the region's name tells. */
export const describePosition = operation<Position, { region: string }>('/place/region')

/** Where an address is; '' when its region is unknown. */
export const findAddress = operation<{ address: string }, Position>('/place/position')

/** Whether the site at an address lets no other site show its pages within its own. */
export const findFrameRefusal = operation<{ address: string }, { isRefused: boolean }>('/web-page/refusal')
