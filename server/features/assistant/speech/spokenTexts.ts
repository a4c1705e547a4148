import { Hono } from 'hono'
import { longestSpoken, textToSpeech } from '../../../../src/features/assistant/operations'
import { limited } from '../../../fields'
import { sayAsRobot } from './robot'
import { sayByService } from './service'

/** The assistant says many things again and again, such as how to ask it. */
const said = new Map<string, Promise<Uint8Array | undefined>>()
const mostSaid = 100

/** Answers with sounds, and so apart from the operations. */
export function spokenTexts() {
  const app = new Hono()
  app.get(textToSpeech, async (request) => {
    const text = limited(request.req.query('tex') ?? '', longestSpoken)
    const sound = text && (await say({ ...request.req.query(), tex: text }))
    if (!sound) return request.body(null, 503)
    return request.body(new Uint8Array(sound), 200, {
      'Content-Type': 'audio/mpeg',
      'Cache-Control': 'private, max-age=86400',
    })
  })
  return app
}

async function say(fields: Record<string, string> & { tex: string }) {
  const sound = said.get(fields.tex) ?? sayAnew(fields)
  said.delete(fields.tex)
  said.set(fields.tex, sound)
  const [oldest] = said.keys()
  if (said.size > mostSaid) said.delete(oldest!)
  if (!(await sound)) said.delete(fields.tex)
  return sound
}

/** Where the service doesn't answer, a robot's voice is better than none. */
const sayAnew = async (fields: Record<string, string> & { tex: string }) =>
  (await sayByService(fields).catch(() => undefined)) ?? (await sayAsRobot(fields.tex))
