/*
 * Puts together one Hono app, in which the order of registration is the order of the checks.
 * Headers, origin and session key come first, then the login check for uploads, then the limits on
 * number and size, and only then the routes. One list of handlers serves twice: it gives the
 * upload addresses to the checks and the operations to the router. What is thrown on the way
 * becomes a reply in `onError`.
 */
import { Hono, type Context } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { except } from 'hono/combine'
import { compress } from 'hono/compress'
import { HTTPException } from 'hono/http-exception'
import { limitWork } from './heavyWork'
import { clientOf, signSessions } from './client'
import { logInFirst, Refusal } from './refusal'
import type { Database } from './database'
import { loadHandlers } from './features'
import { spokenTexts } from './features/assistant/speech/spokenTexts'
import { liveFilms } from './features/cameras/live'
import { serveArticlePages } from './features/home/articleWebPage'
import { serveTracePage } from './features/traceability/tracePage'
import { inOneLine, isDiskFull, withoutValues } from './log'
import { addressOf, routeOperations } from './operations'
import { sameOriginOnly } from './sameOrigin'
import { phoneHandlers } from './phone/handlers'
import { pictureHandlers } from './pictures/handlers'
import { servePictures } from './pictures/serve'
import { securityHeaders } from './securityHeaders'
import { queueFairly } from './fairQueue'
import { readSession } from './session'

/** Only a form can bring a file along. */
const isForm = ({ req }: Context) => Boolean(req.header('content-type')?.startsWith('multipart/form-data'))
const uploadLimit = bodyLimit({ maxSize: 15 * 1024 * 1024 })
const textLimit = bodyLimit({ maxSize: 64 * 1024 })

/** Everything that the servers answer, but for the files of the app itself. */
export async function createServers(db: Database) {
  const app = new Hono()
  app.use(compress())
  app.use(securityHeaders)
  app.use(sameOriginOnly)
  // Must come before the first use of `clientOf`, which checks the client cookie's signature with
  // the key that this sets.
  app.use(await signSessions(db))
  // The one character that the database can't keep is in no address of ours.
  app.use(async (request, next) => (request.req.path.includes('\0') ? request.notFound() : next()))
  const handlers = [...phoneHandlers, ...pictureHandlers, ...(await loadHandlers())]
  const uploads = handlers.filter(({ operation }) => operation.changes === 'upload')
  const ofUsers = uploads.filter(({ operation }) => operation.personal).map(addressOf)
  // Covers only uploads that are personal. A request that is no form passes without a look at the
  // session.
  app.on('POST', ofUsers, async (request, next) => {
    // Everybody else waits while a file is read, so a guest's isn't.
    const isRead =
      !isForm(request) || (await queueFairly(clientOf(request), () => readSession(request, db))).user !== null
    return isRead ? next() : request.json(logInFirst.reply, logInFirst.status)
  })
  // Until it has arrived, each is held in memory.
  const receiveForm = limitWork({ atATime: 100, ofOne: 10, altogether: 100, refusal: '上传的照片太多，请稍后重试' })
  app.use((request, next) => (isForm(request) ? receiveForm(clientOf(request), next) : next()))
  // A form may be large only at an upload's address; elsewhere 64 KB is its limit, too. What isn't
  // a form gets the text limit even at an upload's address.
  const formLimit = except(uploads.map(addressOf), textLimit)
  app.use((request, next) => (isForm(request) ? formLimit : textLimit)(request, next))
  // The upper bound for forms that the line above let through unmeasured.
  app.use(uploadLimit)
  app.route('/', spokenTexts())
  app.route('/', routeOperations(handlers, db))
  app.route('/', liveFilms(db))
  app.route('/', await servePictures(db))
  app.route('/', serveTracePage(db))
  app.route('/', serveArticlePages(db))
  app.onError((error, request) => {
    // Carries its own response, such as the 413 of the body limits.
    if (error instanceof HTTPException) return error.getResponse()
    if (error instanceof Refusal) {
      // Whoever opens an address in a browser gets to read the plain message; the app gets JSON.
      const isPage = request.req.header('accept')?.includes('text/html')
      return isPage ? request.text(error.message, error.status) : request.json(error.reply, error.status)
    }
    console.error(`应答出错：${request.req.method} ${inOneLine(request.req.path)}`, withoutValues(error))
    const msg = isDiskFull(error) ? '服务器存满了，暂时不能保存' : '服务器出错了，请稍后重试'
    return request.json({ code: 0, msg, result: '' }, 500)
  })
  return app
}
