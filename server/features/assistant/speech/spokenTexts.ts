import { Hono } from 'hono'
import { longestSpoken, textToSpeech } from '../../../../src/features/assistant/operations'
import { clientOf } from '../../../client'
import { inQueue, outsideQueue } from '../../../fairQueue'
import { limited } from '../../../fields'
import { sayAsRobot } from './robot'
import { sayByService } from './service'

/** The assistant says many things again and again, such as how to ask it. */
const said = new Map<string, Promise<Uint8Array | undefined>>()
const mostSaid = 100
/** Speed, pitch, volume and voice, by the service's names. The same text sounds otherwise with others. */
const manner = ['spd', 'pit', 'vol', 'per']

/** Answers with sounds, and so apart from the operations. */
export function spokenTexts() {
  const app = new Hono()
  app.get(textToSpeech, inQueue, async (request) => {
    const text = limited(request.req.query('tex') ?? '', longestSpoken)
    const sound = text && (await say(clientOf(request), { ...request.req.query(), tex: text }))
    if (!sound) return request.body(null, 503)
    return request.body(new Uint8Array(sound), 200, {
      'Content-Type': 'audio/mpeg',
      'Cache-Control': 'private, max-age=86400',
    })
  })
  return app
}

type Fields = Record<string, string> & { tex: string }

async function say(client: string, fields: Fields) {
  const name = JSON.stringify([fields.tex, ...manner.map((field) => fields[field])])
  const known = said.get(name)
  const sound = known ? outsideQueue(() => known) : sayAnew(client, fields)
  said.delete(name)
  said.set(name, known ?? sound)
  const [oldest] = said.keys()
  if (said.size > mostSaid) said.delete(oldest!)
  if (!(await sound.catch(() => undefined))) said.delete(name)
  return sound
}

/** Where the service doesn't answer, a robot's voice is better than none. */
const sayAnew = async (client: string, fields: Fields) =>
  (await sayByService(fields).catch(() => undefined)) ?? (await sayAsRobot(client, fields.tex))
