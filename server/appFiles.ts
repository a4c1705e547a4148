import { readFileSync } from 'node:fs'
import { serveStatic } from '@hono/node-server/serve-static'
import { Hono } from 'hono'
import { etag } from 'hono/etag'
import { policyFor } from './safeHeaders'

/** The built app under /h5/, and the ways that lead there. */
export function serveApp(folder: string) {
  const app = new Hono()
  app.get('/', (request) => request.redirect('/h5/'))
  // Shared links name the page in the path; the app itself reads it behind the "#".
  app.get('/h5//:page{.+}', (request) => {
    const { pathname, search } = new URL(request.req.url)
    return request.redirect(`/h5/#/${pathname.slice('/h5//'.length)}${search}`)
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
