import { Resolver } from 'node:dns/promises'
import { request as requestPlain, type IncomingHttpHeaders, type RequestOptions } from 'node:http'
import { request as requestSecure } from 'node:https'
import { BlockList, isIP } from 'node:net'
import { findFrameRefusal } from '../../src/runtime/phone/operations'
import { outsideQueue } from '../fairQueue'
import { handle } from '../handler'

/** A phone's own web view shows every site; a browser's frame only those that allow it. */
export const webPageHandlers = [
  handle(findFrameRefusal, async ({ fields }) => {
    const headers = URL.canParse(fields.address)
      ? await outsideQueue(() => headersOf(new URL(fields.address)))
      : undefined
    return { isRefused: headers ? refusesFrames(headers) : false }
  }),
]

export function refusesFrames(headers: IncomingHttpHeaders): boolean {
  const policy = String(headers['content-security-policy'] ?? '')
  const ancestors = /frame-ancestors([^;]*)/i.exec(policy)?.[1]
  // Where a site names both, only the newer one counts.
  return ancestors === undefined ? Boolean(headers['x-frame-options']) : !/(^|\s)(\*|https?:)(\s|$)/i.test(ancestors)
}

/** What a site says before its page; nothing when it can't be reached. */
async function headersOf(address: URL, redirects = 3): Promise<IncomingHttpHeaders | undefined> {
  const { statusCode = 0, headers } = (await askForHeaders(address)) ?? {}
  const next = statusCode >= 300 && statusCode < 400 && headers?.location
  if (!next || !redirects || !URL.canParse(next, address)) return headers
  return headersOf(new URL(next, address), redirects - 1)
}

function askForHeaders(address: URL) {
  const request = { 'http:': requestPlain, 'https:': requestSecure }[address.protocol]
  const host = address.hostname.replace(/^\[|\]$/g, '')
  if (!request || (isIP(host) && !isPublic(host))) return undefined
  return new Promise<{ statusCode?: number; headers: IncomingHttpHeaders } | undefined>((resolve) => {
    const asking = request(
      address,
      { method: 'HEAD', signal: AbortSignal.timeout(5000), lookup: lookupPublic },
      (response) => {
        response.resume()
        resolve(response)
      },
    )
    asking.on('error', () => resolve(undefined))
    asking.end()
  })
}

/** Users name the addresses, so that nothing inside our own network may be asked. */
const lookupPublic: RequestOptions['lookup'] = (host, options, callback) =>
  void findPublic(host).then((addresses) => {
    const [first] = addresses
    if (!first) callback(new Error('Not a public address'), '')
    else if (options.all) callback(null, addresses)
    else callback(null, first.address, first.family)
  })

/**
 * The system looks up four names at a time, for the whole process, and names without an answer would block the
 * requests to outside services, such as the weather. So these are looked up by themselves.
 */
const names = new Resolver({ timeout: 1000, tries: 2 })

async function findPublic(host: string) {
  const found = await Promise.all([names.resolve4(host), names.resolve6(host)].map((some) => some.catch(() => [])))
  return found.flat().flatMap((address) => (isPublic(address) ? [{ address, family: isIP(address) }] : []))
}

const inside = new BlockList()
for (const [net, prefix] of [
  ['0.0.0.0', 8],
  ['10.0.0.0', 8],
  ['100.64.0.0', 10],
  ['127.0.0.0', 8],
  ['169.254.0.0', 16],
  ['172.16.0.0', 12],
  ['192.0.0.0', 24],
  ['192.168.0.0', 16],
  ['198.18.0.0', 15],
  ['224.0.0.0', 3],
] as const) {
  inside.addSubnet(net, prefix)
}
/** Of the newer addresses only those that are given out to the public. */
const outside = new BlockList()
outside.addSubnet('2000::', 3, 'ipv6')

const isPublic = (address: string) => (isIP(address) === 6 ? outside.check(address, 'ipv6') : !inside.check(address))
