import { isIPv6 } from 'node:net'
import type { HttpBindings } from '@hono/node-server'
import type { Context } from 'hono'

const ownMachine = ['127.0.0.1', '::1', undefined]

/** Whence a request comes. Only a proxy on this machine is believed when it says for whom it asks. */
export function readAddress(request: Context<{ Bindings: HttpBindings | undefined }>): string {
  // A server that listens for both kinds of addresses sees the older kind in the clothes of the newer.
  const caller = request.env?.incoming?.socket.remoteAddress?.replace('::ffff:', '')
  const [nearest] = request.req.header('x-forwarded-for')?.split(',').reverse() ?? []
  return networkOf((ownMachine.includes(caller) && nearest?.trim()) || caller || '')
}

/** Whoever has one IPv6 address has countless others; the first half of them all is the same. */
function networkOf(address: string): string {
  if (!isIPv6(address)) return address
  const [start = [], end = []] = address.split('::').map((part) => part.split(':').filter(Boolean))
  const zeros = Array<string>(8 - start.length - end.length).fill('0')
  return [...start, ...zeros, ...end].slice(0, 4).join(':')
}
