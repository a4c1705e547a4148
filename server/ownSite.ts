import { createMiddleware } from 'hono/factory'
import { bases } from '../src/shell/settings'

/** Another site may link to the app, but may not ask its servers anything in a user's name. */
export const fromOurOwnSite = createMiddleware(async (request, next) => {
  const site = request.req.header('sec-fetch-site')
  const isLink = request.req.header('sec-fetch-mode') === 'navigate' && !isQuestion(request.req.path)
  const origin = request.req.header('origin')
  const isForeign = site
    ? site === 'cross-site' || site === 'same-site'
    : Boolean(origin) && hostOf(origin!) !== request.req.header('host')
  if (isForeign && !isLink) return request.json({ code: 0, msg: '无权访问', result: '' }, 403)
  return next()
})

/** Nobody follows a link to an operation, and one that signs somebody in could put them into a stranger's account. */
const isQuestion = (path: string) => Object.values(bases).some((base) => path.startsWith(`${base}/`))

const hostOf = (origin: string) => (URL.canParse(origin) ? new URL(origin).host : '')
