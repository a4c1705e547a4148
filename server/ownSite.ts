import { createMiddleware } from 'hono/factory'
import { bases } from '../src/shell/settings'

/** Another site may link to the app, but may not ask its servers anything in a user's name. */
export const fromOurOwnSite = createMiddleware(async (request, next) => {
  const { req } = request
  const site = req.header('sec-fetch-site')
  const origin = req.header('origin')
  const isForeign = site
    ? site === 'cross-site' || site === 'same-site'
    : Boolean(origin) && hostOf(origin!) !== req.header('host')
  const isLink = req.header('sec-fetch-mode') === 'navigate'
  const isRefused = isOperation(req.path)
    ? isForeign || !isAskedByScript(req.header('sec-fetch-dest'))
    : isForeign && !isLink
  return isRefused ? request.json({ code: 0, msg: '无权访问', result: '' }, 403) : next()
})

const isOperation = (path: string) => Object.values(bases).some((base) => path.startsWith(`${base}/`))

/**
 * Many operations are plain GETs. A link to one, or a picture in somebody's text that has its address, would otherwise
 * move machines, spend beans or sign its reader in as somebody else.
 */
const isAskedByScript = (destination = 'empty') => destination === 'empty'

const hostOf = (origin: string) => (URL.canParse(origin) ? new URL(origin).host : '')
