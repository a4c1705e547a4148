import { html, raw } from 'hono/html'

/** A whole page for any browser, with its looks: it loads nothing else. */
export const webPage = (title: string, looks: string, content: unknown) =>
  html`<!doctype html>
    <html lang="zh-CN">
      <head>
        <meta charset="UTF-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <link rel="icon" href="/h5/icon-192.png" />
        <style>
          ${raw(looks)}
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`
