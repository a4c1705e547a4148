import { openOperation } from '@/shell/operation'

const personal = { server: 'app', path: '/personal/api' } as const

/** `type` and `openid` stay from a provider sign-in that was tried on the same page before. */
export interface Identity {
  type: number | string
  openid: string
}

export const loginByPassword = openOperation<{ phone: string; password: string } & Identity, { uid: string }>({
  ...personal,
  key: 50103,
  method: 'POST',
})

/** Ends the session: the user id that the phone remembers opens nothing by itself. */
export const endSession = openOperation<object, string>({ server: 'phone', path: '/session/end', method: 'POST' })
