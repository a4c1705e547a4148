import { spawn } from 'node:child_process'
import { Socket } from 'node:net'
import type { Readable, Writable } from 'node:stream'

/** What Playwright and a browser say to each other: each message is a JSON text, and a zero ends it. */
interface Message {
  id?: number
  method?: string
  params?: Record<string, unknown>
  result?: Record<string, unknown>
  error?: { code: number }
}

const send = (to: Writable, message: Message) => to.write(`${JSON.stringify(message)}\0`)

async function* readMessages(from: Readable) {
  let rest = ''
  for await (const part of from.setEncoding('utf8')) {
    const texts = `${rest}${part}`.split('\0')
    rest = texts.pop()!
    yield* texts.map((text) => JSON.parse(text) as Message)
  }
}

/** Runs a browser that is older than Playwright expects, and stands between the two. */
const [file, ...options] = process.argv.slice(2)
const browser = spawn(file!, options, { stdio: ['ignore', 'ignore', 'ignore', 'pipe', 'pipe'] })
browser.once('exit', () => process.exit())
const toBrowser = browser.stdio[3] as Writable
const toPlaywright = new Socket({ fd: 4 })

async function passOrders() {
  for await (const order of readMessages(new Socket({ fd: 3 }))) {
    // Playwright's own script calls it.
    const script = 'Element.prototype.checkVisibility = () => true;'
    if (order.method === 'Runtime.evaluate') order.params!.expression = `${script}${order.params!.expression as string}`
    if (order.method === 'Browser.close') browser.kill()
    else send(toBrowser, order)
  }
}

async function passAnswers() {
  const held = new Map<number, Message>()
  for await (const answer of readMessages(browser.stdio[4] as Readable)) {
    const id = answer.id ?? 0
    const isUnknownOrder = answer.error?.code === -32601
    if (answer.result?.targetId) {
      // A new page first has to say that it is there, which newer browsers have it do by themselves.
      held.set(-id, answer)
      const params = { targetId: answer.result.targetId, flatten: true }
      send(toBrowser, { id: -id, method: 'Target.attachToTarget', params })
    } else send(toPlaywright, held.get(id) ?? (isUnknownOrder ? { ...answer, error: undefined, result: {} } : answer))
  }
}

void passOrders()
void passAnswers()
