import { vi } from 'vitest'
import { demoUser } from '../../server/demo'
import { hashPassword } from '../../server/passwords'
import { users } from '../../server/tables'
import { signIn } from './phone'
import { connect, db } from './servers'
import { rememberUser } from '@/shell/user'
import { idempotencyKeyFor } from '@/shell/idempotencyKey'

/**
 * Signs a farmer in without a screen: until the test ends, `ask` asks the servers in their name. What it gives turns back
 * to them after others have asked.
 */
export async function askAs(farmer: typeof demoUser) {
  const reach = connect()
  const { uid } = await signIn(reach, farmer)
  const turnBack = () => {
    vi.stubGlobal('fetch', reach)
    rememberUser(uid)
  }
  turnBack()
  return turnBack
}

export const askAsDemoFarmer = () => askAs(demoUser)

/** From now on all requests come from one form, to which no reply has ever arrived. What it gives corrects the form. */
export function stayInForm(reach: (address: string, init: RequestInit) => Promise<Response> = fetch) {
  const id = Math.random()
  let corrections = 0
  vi.stubGlobal('fetch', (address: string, init: RequestInit) => {
    const headers = { 'Idempotency-Key': `${id}/${corrections}`, 'Content-Type': 'application/json' }
    return reach(address, { ...init, headers })
  })
  return () => void corrections++
}

/** A user to whom nothing of the demo data belongs. */
export async function registerStranger() {
  const stranger = { id: 99_999, phone: '13900139000', password: 'stranger', name: '陌生人' }
  const password = await hashPassword(stranger.password)
  await db.insert(users).values({ ...stranger, password, createdAt: new Date() })
  return stranger
}

/** A new one for each request, so that none counts as a repetition. */
export const newIdempotencyKey = () => idempotencyKeyFor(Math.random())
