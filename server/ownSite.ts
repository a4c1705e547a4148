import { createMiddleware } from 'hono/factory'

/** Another site may link to the app, but may not ask its servers anything in a user's name. */
export const fromOurOwnSite = createMiddleware(async (request, next) => {
  const site = request.req.header('sec-fetch-site')
  const isNavigation = request.req.header('sec-fetch-mode') === 'navigate' && request.req.method === 'GET'
  const origin = request.req.header('origin')
  const isForeign = site
    ? site === 'cross-site' || site === 'same-site'
    : Boolean(origin) && hostOf(origin!) !== request.req.header('host')
  if (isForeign && !isNavigation) return request.json({ code: 0, msg: '无权访问', result: '' }, 403)
  return next()
})

const hostOf = (origin: string) => (URL.canParse(origin) ? new URL(origin).host : '')
