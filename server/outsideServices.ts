import { Refusal } from './refusal'
import { settings } from './settings'

/** Phones ask for most of them; text messages are sent by the servers alone. */
type Service = keyof typeof settings.outsideServices

interface OperationRequest {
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

/**
 * Asks an outside service in a phone's place. Gives undefined where no setting names the service: then the feature's own
 * answer plays it, as in `(await askOutside('weather', …)) ?? weatherHere(…)`.
 */
export async function askOutside<Reply>(service: Service, call: OperationRequest): Promise<Reply | undefined> {
  const { address, key } = settings.outsideServices[service]
  if (!address) return undefined
  const { path, method = 'GET', fields, file, json, patience = 10_000, mayNotKnow, gives } = call
  const sent = new URLSearchParams(fields?.(key)).toString()
  const isGet = method === 'GET'
  try {
    const response = await fetch(`${address}${path}${isGet && sent ? `?${sent}` : ''}`, {
      method,
      body: isGet ? undefined : json ? JSON.stringify(json) : file ? withFile(sent, file) : new URLSearchParams(sent),
      headers: json && { 'Content-Type': 'application/json' },
      signal: AbortSignal.timeout(patience),
    })
    if (mayNotKnow && response.status === 404) return null as Reply
    if (!response.ok) throw new Error(`HTTP ${response.status}`)
    if (gives) {
      // What went wrong comes as text.
      if (!response.headers.get('Content-Type')?.startsWith(gives)) throw new Error(`No ${gives}`)
      return new Uint8Array(await response.arrayBuffer()) as Reply
    }
    const answer = await response.text()
    return JSON.parse(mayNotKnow && !answer ? 'null' : answer) as Reply
  } catch (error) {
    // The address would tell the key.
    console.error(`外部服务 ${service} 没有应答：${(error as Error).name}`)
    throw new Refusal(0, '服务暂时没有回应，请稍后重试')
  }
}

function withFile(fields: string, { name, content }: NonNullable<OperationRequest['file']>) {
  const form = new FormData()
  for (const [field, value] of new URLSearchParams(fields)) form.set(field, value)
  form.set(name, content)
  return form
}
