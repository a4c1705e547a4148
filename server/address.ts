import type { HttpBindings } from '@hono/node-server'
import type { Context } from 'hono'

const ownMachine = ['127.0.0.1', '::1', '::ffff:127.0.0.1', undefined]

/** Whence a request comes. Only a proxy on this machine is believed when it says for whom it asks. */
export function readAddress(request: Context<{ Bindings: HttpBindings | undefined }>): string {
  const caller = request.env?.incoming?.socket.remoteAddress
  const [nearest] = request.req.header('x-forwarded-for')?.split(',').reverse() ?? []
  return (ownMachine.includes(caller) && nearest?.trim()) || caller || ''
}
