import { Hono } from 'hono'
import { bodyLimit } from 'hono/body-limit'
import { compress } from 'hono/compress'
import { HTTPException } from 'hono/http-exception'
import type { Database } from './database'
import { loadAnswers } from './features'
import { inOneLine, withoutValues } from './log'
import { answerOperations } from './operations'
import { fromOurOwnSite } from './ownSite'
import { phoneAnswers } from './phone/answers'
import { pictureAnswers } from './pictures/answers'
import { servePictures } from './pictures/serve'

/** Everything that the servers answer, but for the files of the app itself. */
export async function createServers(db: Database) {
  const app = new Hono()
  app.use(compress())
  app.use(fromOurOwnSite)
  app.use(bodyLimit({ maxSize: 15 * 1024 * 1024 }))
  const answers = [...phoneAnswers, ...pictureAnswers, ...(await loadAnswers())]
  app.route('/', answerOperations(answers, db))
  app.route('/', await servePictures(db))
  app.onError((error, request) => {
    if (error instanceof HTTPException) return error.getResponse()
    console.error(`应答出错：${request.req.method} ${inOneLine(request.req.path)}`, withoutValues(error))
    return request.json({ code: 0, msg: '服务器出错了，请稍后重试', result: '' }, 500)
  })
  return app
}
