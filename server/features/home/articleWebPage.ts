/*
 * Serves each article as a web page of its own, found by the name at the end of its address. The
 * route and articleAddress build on the same folder, so links made elsewhere with articleAddress
 * lead here. A found article and the message for a missing one share the same layout and styles.
 */
import { eq } from 'drizzle-orm'
import { Hono } from 'hono'
import { html, raw } from 'hono/html'
import { marked } from 'marked'
import { dateText } from '../../../src/shell/dates'
import { cloudPicture } from '../../../src/shell/pictures'
import type { Database } from '../../database'
import { inQueue } from '../../fairQueue'
import { shared } from '../../own'
import { webPage } from '../../webPage'
import { articles } from './tables'

const folder = '/h5/articles/'
export const articleAddress = (name: string) => `${folder}${name}`

type Article = typeof articles.$inferSelect

/** An article as a web page, which any browser shows at once and without the app. */
export function serveArticlePages(db: Database) {
  const app = new Hono()
  app.get(`${folder}:name`, inQueue, async (request) => {
    const [article] = await shared(db)
      .select()
      .from(articles)
      .where(eq(articles.name, request.req.param('name')))
    // An unknown name still gets a readable page, but with status 404.
    return article ? request.html(pageOf(article)) : request.html(page('没有找到这篇文章', ''), 404)
  })
  return app
}

/**
 * The title is escaped by the html template, while raw passes the HTML made from Markdown through
 * unchanged. Without a picture, no img element is written.
 */
const pageOf = ({ title, picture, releasedAt, text }: Article) =>
  page(
    title,
    html`<time>${dateText(releasedAt)}</time> ${picture && html`<img src="${cloudPicture(picture)}" alt="" />`}
      ${raw(marked.parse(text, { async: false }))}`,
  )

const page = (title: string, content: unknown) =>
  webPage(
    title,
    looks,
    html`<h1>${title}</h1>
      ${content}`,
  )

const looks = `
  body {
    max-width: 640px;
    margin: 0 auto;
    padding: 16px 16px 48px;
    color: #1f2d2a;
    font:
      17px/1.8 system-ui,
      'Noto Sans CJK SC',
      sans-serif;
  }
  h1 {
    margin: 8px 0;
    font-size: 24px;
    line-height: 1.4;
  }
  time {
    color: #5b6b67;
    font-size: 14px;
  }
  img {
    display: block;
    width: 100%;
    margin: 16px 0;
    border-radius: 12px;
  }
  td,
  th {
    padding: 6px 12px 6px 0;
    text-align: left;
  }
`
