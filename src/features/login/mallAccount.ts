import { ask } from '@/shell/ask'
import { registerMallAccount } from './operations'

/** The web mall keeps a shop account for every user, and takes the password as this digest only. */
export async function openMallAccount(phone: string, password: string) {
  const { md5 } = await import('js-md5')
  await ask(registerMallAccount, { act: 'login', op: 'register', telphone: phone, pwd: md5(password) })
}
