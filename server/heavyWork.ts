import { isUser } from './client'
import { outsideQueue } from './fairQueue'
import { Refusal } from './refusal'

interface Limits {
  atATime: number
  /** How many may be waiting or running, of one client and altogether. */
  ofOne: number
  altogether: number
  refusal: string
}

/**
 * For work that takes a processor or memory for long, such as shrinking photos: a few pieces run at a time. Signed-in users go
 * before guests, who can't fill the whole room.
 */
export function limitWork({ atATime, ofOne, altogether, refusal }: Limits) {
  const clients: string[] = []
  const waiting: { client: string; start: () => void }[] = []
  let running = 0

  function startNext() {
    if (running >= atATime || !waiting.length) return
    running++
    const place = Math.max(
      0,
      waiting.findIndex(({ client }) => isUser(client)),
    )
    waiting.splice(place, 1)[0]!.start()
  }

  async function inTurn<Result>(client: string, work: () => Promise<Result>) {
    await new Promise<void>((start) => {
      waiting.push({ client, start })
      startNext()
    })
    try {
      return await work()
    } finally {
      running--
      startNext()
    }
  }

  return async <Result>(client: string, work: () => Promise<Result>): Promise<Result> => {
    const room = isUser(client) ? altogether : altogether / 2
    const isFull = clients.length >= room || clients.filter((one) => one === client).length >= ofOne
    if (isFull) throw new Refusal(0, refusal, 429)
    clients.push(client)
    return outsideQueue(() => inTurn(client, work)).finally(() => clients.splice(clients.indexOf(client), 1))
  }
}
