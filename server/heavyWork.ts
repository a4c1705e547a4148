import pLimit from 'p-limit'
import { outsideQueue } from './fairQueue'
import { Refusal } from './refusal'

interface Limits {
  atATime: number
  /** How many may be waiting or running, of one client and altogether. */
  ofOne: number
  altogether: number
  refusal: string
}

/** For work that takes a processor long and isn't the database's, such as shrinking photos: it runs a few pieces at a time. */
export function limitWork({ atATime, ofOne, altogether, refusal }: Limits) {
  const inTurn = pLimit(atATime)
  const clients: string[] = []
  return async <Result>(client: string, work: () => Promise<Result>): Promise<Result> => {
    const isFull = clients.length >= altogether || clients.filter((one) => one === client).length >= ofOne
    if (isFull) throw new Refusal(0, refusal, 429)
    clients.push(client)
    return outsideQueue(() => inTurn(work)).finally(() => clients.splice(clients.indexOf(client), 1))
  }
}
