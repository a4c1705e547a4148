import { readFileSync } from 'node:fs'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { etag } from 'hono/etag'
import { policyFor } from './securityHeaders'

/** Some shared links name a page that shows only what a list hands over. The reader finds the article by itself. */
const reader = 'pages/services/search/guidance/articleDetail'
const readers: Record<string, string> = {
  'pages/services/search/guidance/guidance': '3',
  'pages/H5ShareView/policy/policyAppH5': '2',
}

/** The built app under /h5/, and the ways that lead there. */
export function serveApp(folder: string) {
  const app = new Hono()
  app.get('/', (request) => request.redirect('/h5/'))
  // Shared links name the page in the path; the app itself reads it behind the "#". Some proxies make one slash of two.
  app.on('GET', ['/h5//:page{.+}', '/h5/:page{pages/.+}'], (request) => {
    const { pathname, search } = new URL(request.req.url)
    const page = pathname.replace(/^\/h5\/+/, '')
    const link = page in readers ? `${reader}${search}&classify=${readers[page]}` : page + search
    return request.redirect(`/h5/#/${link}`)
  })
  app.use(
    '/h5/*',
    etag(),
    serveStatic({
      root: folder,
      precompressed: true,
      rewriteRequestPath: (path) => path.slice('/h5'.length),
      onFound: (path, request) => {
        // Built files carry a digest of their content in their names.
        const isBuilt = path.includes('assets')
        request.header('Cache-Control', isBuilt ? 'public, max-age=31536000, immutable' : 'no-cache')
        if (path.endsWith('.html')) request.header('Content-Security-Policy', policyFor(readFileSync(path, 'utf8')))
      },
    }),
  )
  return app
}
