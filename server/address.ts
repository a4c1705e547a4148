import { isIPv6 } from 'node:net'
import type { HttpBindings } from '@hono/node-server'
import type { Context } from 'hono'

const ownMachine = ['127.0.0.1', '::1', undefined]

/** The client's network address. X-Forwarded-For counts only where a proxy on this machine sent it. */
export function readAddress(request: Context<{ Bindings: HttpBindings | undefined }>): string {
  // A server that listens on IPv6 as well gets IPv4 addresses as IPv6 ones.
  const caller = request.env?.incoming?.socket.remoteAddress?.replace('::ffff:', '')
  const [nearest] = request.req.header('x-forwarded-for')?.split(',').reverse() ?? []
  return networkOf((ownMachine.includes(caller) && nearest?.trim()) || caller || '')
}

/** The network part of an IPv6 address: one customer of a provider has countless addresses, which share their first half. */
function networkOf(address: string): string {
  if (!isIPv6(address)) return address
  const [start = [], end = []] = address.split('::').map((part) => part.split(':').filter(Boolean))
  const zeros = Array<string>(8 - start.length - end.length).fill('0')
  return [...start, ...zeros, ...end].slice(0, 4).join(':')
}
