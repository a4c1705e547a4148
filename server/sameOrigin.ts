import type { HonoRequest } from 'hono'
import { createMiddleware } from 'hono/factory'
import { bases } from '../src/shell/settings'

/** Another site may link to the app, but may not ask its servers anything in a user's name. */
export const sameOriginOnly = createMiddleware(async (request, next) => {
  const { req } = request
  const site = req.header('sec-fetch-site')
  const origin = req.header('origin')
  const isForeign = site
    ? site === 'cross-site' || site === 'same-site'
    : Boolean(origin) && hostOf(origin!) !== req.header('host')
  const isLink = req.header('sec-fetch-mode') === 'navigate'
  const isRefused = isOperation(req.path) ? isForeign || !isAskedByScript(req) : isForeign && !isLink
  return isRefused ? request.json({ code: 0, msg: '无权访问', result: '' }, 403) : next()
})

const isOperation = (path: string) => Object.values(bases).some((base) => path.startsWith(`${base}/`))

/**
 * Many operations are plain GETs. A link to one, or a picture in a post that has its address, would otherwise move
 * machines, spend beans or sign its reader in as another user (CSRF). So would a HEAD request to a link.
 */
function isAskedByScript(req: HonoRequest) {
  if (req.method === 'HEAD') return false
  const destination = req.header('sec-fetch-dest')
  // Older browsers, and any without encryption, tell only what they would like to get.
  return destination ? destination === 'empty' : !/^(text\/html|image\/)/.test(req.header('accept') ?? '')
}

const hostOf = (origin: string) => (URL.canParse(origin) ? new URL(origin).host : '')
