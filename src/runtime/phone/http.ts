import { learnServerTime } from './clock'

/** Requests, uploads and downloads all give up after this time. */
const networkTimeout = 60_000

export type Fields = Record<string, unknown>

export interface Response<Data> {
  statusCode: number
  data: Data
}

/** No usable answer: none at all, or, where the caller insists on success, one with another status. */
export class RequestFailed extends Error {
  override name = 'RequestFailed'

  constructor(readonly response?: Response<unknown>) {
    super(response ? `The server answered ${response.statusCode}` : 'The server could not be reached')
  }

  get statusCode() {
    return this.response?.statusCode
  }
}

export interface Request {
  method: 'GET' | 'POST'
  address: string
  /** A GET carries them in its query, a POST as one JSON object in its body. */
  fields?: Fields
  headers?: Record<string, string>
  /** In ms. */
  patience?: number
}

/** Gives the answer whatever its status; fails only when there is none, or one that no server of ours gives. */
export async function request<Data>({
  method,
  address,
  fields = {},
  headers,
  patience,
}: Request): Promise<Response<Data>> {
  const isGet = method === 'GET'
  const init = {
    method,
    headers: isGet ? headers : { 'Content-Type': 'application/json', ...headers },
    body: isGet ? undefined : JSON.stringify(fields),
  }
  return answerOf<Data>(isGet ? withQuery(address, fields) : address, init, patience)
}

/** Sends fields as a form does, files among them. `onProgress` learns how many bytes of how many have left. */
export function upload<Data>(
  address: string,
  fields: Fields,
  onProgress?: (sent: number, total: number) => void,
): Promise<Response<Data>> {
  const form = new FormData()
  for (const [name, value] of Object.entries(fields)) {
    if (value instanceof File) form.set(name, value)
    else form.set(name, String(value ?? ''))
  }
  return onProgress ? sendInSight(address, form, onProgress) : answerOf(address, { method: 'POST', body: form })
}

/** `fetch` has no upload progress, `XMLHttpRequest` does. */
function sendInSight<Data>(address: string, body: FormData, onProgress: (sent: number, total: number) => void) {
  return new Promise<Response<Data>>((resolve, reject) => {
    const sending = new XMLHttpRequest()
    sending.open('POST', address)
    sending.timeout = networkTimeout
    sending.upload.onprogress = ({ loaded, total }) => onProgress(loaded, total)
    sending.onload = () => {
      try {
        resolve({ statusCode: sending.status, data: readBody(sending.responseText) })
      } catch {
        reject(new RequestFailed())
      }
    }
    sending.onerror = sending.ontimeout = sending.onabort = () => reject(new RequestFailed())
    sending.send(body)
  })
}

/**
 * Fetches a file. `onProgress` learns how many bytes have arrived, beginning with 0 when the server answers, and how
 * many there will be, if it says so. A large file may take long, so only silence counts as a time-out.
 */
export async function download(
  address: string,
  onProgress: (received: number, total: number) => void,
): Promise<Response<Blob>> {
  const silence = new AbortController()
  let end = setTimeout(() => silence.abort(), networkTimeout)
  try {
    const answer = await fetch(address, { signal: silence.signal })
    const total = Number(answer.headers.get('Content-Length'))
    const reader = answer.body!.getReader()
    const parts: BlobPart[] = []
    let received = 0
    onProgress(received, total)
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      clearTimeout(end)
      end = setTimeout(() => silence.abort(), networkTimeout)
      parts.push(part.value)
      received += part.value.length
      onProgress(received, total)
    }
    // Safari plays a sound only if it knows its type.
    const type = answer.headers.get('Content-Type') ?? ''
    return { statusCode: answer.status, data: new Blob(parts, { type }) }
  } catch {
    throw new RequestFailed()
  } finally {
    clearTimeout(end)
  }
}

async function answerOf<Data>(address: string, init: RequestInit, patience = networkTimeout): Promise<Response<Data>> {
  const sentAt = Date.now()
  try {
    const answer = await fetch(address, { ...init, signal: AbortSignal.timeout(patience) })
    learnServerTime(answer.headers.get('Date'), sentAt)
    return { statusCode: answer.status, data: readBody(await answer.text()) }
  } catch {
    throw new RequestFailed()
  }
}

function withQuery(address: string, fields: Fields): string {
  const query = new URLSearchParams()
  for (const [name, value] of Object.entries(fields)) query.set(name, String(value ?? ''))
  return query.size ? `${address}?${query}` : address
}

/** Throws for anything but JSON, such as the login page of a public Wi-Fi network. */
const readBody = <Data>(text: string) => JSON.parse(text) as Data
