import { vi } from 'vitest'
import { signIn } from './phone'
import { connect } from './servers'
import { rememberUser } from '@/shell/user'

/** Signs the demo farmer in without a screen: until the test ends, `ask` asks the servers in their name. */
export async function askAsDemoFarmer() {
  const reach = connect()
  const { uid } = await signIn(reach)
  vi.stubGlobal('fetch', reach)
  rememberUser(uid)
}
