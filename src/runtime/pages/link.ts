/** What a page is opened with: texts, exactly as the opener gave them. */
export type Query = Record<string, string>

/** What an opener may write; numbers arrive as their digits, and nothing at all as an empty text. */
export type QueryValues = Record<string, string | number | null | undefined>

/** What a page is handed besides, as a record. It travels in the browser's entry of the opened page, so it's still there after a reload and on the way forward. */
export interface HandedOver {
  readonly name: string
  readonly value: unknown
  /** Who held the phone: it is nothing for the next user. null where every user may see it. */
  readonly user?: string | null
}

export interface Target {
  route: string
  query: Query
}

/**
 * Reads where a link leads. It names a route from the top ("/pages/…") or from the folder of the page it
 * stands on, and may carry a query of its own, encoded or not.
 */
export function readLink(link: string, standingOn = '', values: QueryValues = {}): Target {
  const [path = '', ...rest] = link.split('?')
  return {
    route: path.startsWith('/') ? path.slice(1) : resolve(path, standingOn),
    query: { ...readQuery(rest.join('?')), ...asTexts(values) },
  }
}

export function writeLink({ route, query }: Target): string {
  const pairs = Object.entries(query).map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
  return pairs.length ? `/${route}?${pairs.join('&')}` : `/${route}`
}

function resolve(path: string, standingOn: string): string {
  if (path.startsWith('pages/')) return path
  const folders = standingOn.split('/').slice(0, -1)
  for (const step of path.split('/')) {
    if (step === '..') folders.pop()
    else if (step !== '.') folders.push(step)
  }
  return folders.join('/')
}

function readQuery(text: string): Query {
  const query: Query = {}
  for (const pair of text.split('&')) {
    const [name = '', ...value] = pair.split('=')
    if (name) query[decodeOnce(name)] = decodeOnce(value.join('='))
  }
  return query
}

function asTexts(values: QueryValues): Query {
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, String(value ?? '')]))
}

/** A text with a bare "%" was never encoded, so it is already what was meant. */
function decodeOnce(text: string): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
