import { outsideQueue } from './fairQueue'
import { Refusal } from './refusal'
import { settings } from './settings'

/** Phones ask for most of them; text messages are sent by the servers alone. */
type Service = keyof typeof settings.outsideServices

interface OutsideCall {
  /** Below the service's base address. */
  path: string
  method?: 'GET' | 'POST'
  /** Made with the key of our servers, which no phone ever sees. */
  fields?: (key: string) => Record<string, string>
  /** Goes along with the fields, as in a form. */
  file?: { name: string; content: File }
  /** Sent in place of the fields, to a service that wants JSON. */
  json?: object
  /** In milliseconds; for a service that has more to do than to look something up. */
  patience?: number
  /** The service may not know what it is asked about, and says so by 404 or an empty answer: that gives null. */
  mayNotKnow?: true
  /** It answers with a sound, and gives its bytes. */
  gives?: 'audio'
}

/** No answer came in time, or none that can be read: the service may have done what it was asked all the same. */
export class NoReply extends Refusal {
  constructor() {
    super(0, '服务暂时没有回应，请稍后重试')
  }
}

/** Circuit breaker: a service that failed so often in a row isn't asked for a while, and requests for it fail at once. */
const breaker = { failures: 5, pause: 30_000 }
const failing = new Map<Service, { failures: number; pausedUntil: number }>()

/**
 * Asks an outside service in a phone's place. Gives undefined only where no setting names the service: then the feature's
 * own code plays it, as in `(await askOutside('weather', …)) ?? weatherHere(…)`.
 */
export async function askOutside<Reply>(service: Service, call: OutsideCall): Promise<Reply | undefined> {
  if (!settings.outsideServices[service].address) return undefined
  const { failures, pausedUntil } = failing.get(service) ?? { failures: 0, pausedUntil: 0 }
  if (Date.now() < pausedUntil) throw new NoReply()
  try {
    const reply = await outsideQueue(() => send<Reply>(service, call))
    failing.delete(service)
    return reply
  } catch (error) {
    if (error instanceof Refusal) throw error
    // The address would tell the key.
    console.error(`外部服务 ${service} 没有应答：${(error as Error).name}`)
    // What it says to a single request, such as 400, is no sign that it's down.
    if (!(error instanceof Unusable)) {
      const isDown = failures + 1 >= breaker.failures
      failing.set(service, { failures: failures + 1, pausedUntil: isDown ? Date.now() + breaker.pause : 0 })
    }
    throw new NoReply()
  }
}

/** The service answered, but not with what was asked for. */
class Unusable extends Error {
  override name = 'Unusable'
}

async function send<Reply>(service: Service, call: OutsideCall): Promise<Reply> {
  const { address, key } = settings.outsideServices[service]
  const { path, method = 'GET', fields, file, json, patience = 10_000, mayNotKnow, gives } = call
  const sent = new URLSearchParams(fields?.(key)).toString()
  const isGet = method === 'GET'
  const response = await fetch(`${address}${path}${isGet && sent ? `?${sent}` : ''}`, {
    method,
    body: isGet ? undefined : json ? JSON.stringify(json) : file ? withFile(sent, file) : new URLSearchParams(sent),
    headers: json && { 'Content-Type': 'application/json' },
    signal: AbortSignal.timeout(patience),
  })
  if (mayNotKnow && response.status === 404) return null as Reply
  if (response.status >= 500) throw new Error(`HTTP ${response.status}`)
  if (!response.ok) throw new Unusable()
  if (gives) {
    // What went wrong comes as text.
    if (!response.headers.get('Content-Type')?.startsWith(gives)) throw new Unusable()
    return new Uint8Array(await response.arrayBuffer()) as Reply
  }
  const text = await response.text()
  if (mayNotKnow && !text) return null as Reply
  const reply = readJson(text) as Reply
  if (reply === null && !mayNotKnow) throw new Unusable()
  return reply
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw new Unusable()
  }
}

function withFile(fields: string, { name, content }: NonNullable<OutsideCall['file']>) {
  const form = new FormData()
  for (const [field, value] of new URLSearchParams(fields)) form.set(field, value)
  form.set(name, content)
  return form
}
