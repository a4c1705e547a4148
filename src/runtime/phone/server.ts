/*
 * Sends an operation's fields to the phone server and unwraps the reply. A failed request and a
 * code other than 1 both become a `PhoneFailure`, with the server's message where it gave one.
 */
import { PhoneFailure } from './failure'
import { request } from './http'
import { phoneServer, type PhoneOperation } from './operations'

/** Asks our server for what a browser can't do. */
export async function askPhoneServer<Fields extends Record<string, unknown>, Result>(
  { path, method }: PhoneOperation<Fields, Result>,
  fields: Fields,
): Promise<Result | ''> {
  const { data } = await request<{ code: number; msg: string; result: Result | '' }>({
    method,
    address: phoneServer + path,
    fields,
  }).catch(() => {
    throw new PhoneFailure('网络连接失败，请稍后重试')
  })
  if (data.code !== 1) throw new PhoneFailure(data.msg || '服务暂未开放')
  return data.result
}
