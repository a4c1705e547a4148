import { createHash } from 'node:crypto'
import { createMiddleware } from 'hono/factory'

/** No other site shows the app in a frame, and no script runs that didn't come with it. */
export const securityHeaders = createMiddleware((request, next) => {
  request.header('Content-Security-Policy', policy())
  request.header('X-Frame-Options', 'SAMEORIGIN')
  request.header('X-Content-Type-Options', 'nosniff')
  request.header('Referrer-Policy', 'same-origin')
  return next()
})

/** The policy of a page of our own, whose scripts may also stand in it. */
export const policyFor = (page: string) =>
  policy(
    ...[...page.matchAll(/<script>(.*?)<\/script>/gs)].map(
      ([, script = '']) => `'sha256-${createHash('sha256').update(script).digest('base64')}'`,
    ),
  )

const policy = (...scripts: string[]) =>
  [
    ["script-src 'self' 'wasm-unsafe-eval'", ...scripts].join(' '),
    "worker-src 'self' blob:",
    "object-src 'none'",
    "base-uri 'self'",
    "frame-ancestors 'self'",
  ].join('; ')
