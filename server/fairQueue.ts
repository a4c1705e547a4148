import { AsyncLocalStorage } from 'node:async_hooks'
import { setImmediate } from 'node:timers/promises'
import type { MiddlewareHandler } from 'hono'
import { clientOf, isUser } from './client'
import { Refusal } from './refusal'
import { settings } from './settings'

/** The embedded database runs one query at a time, in this very thread; a PostgreSQL server as many as the pool has connections. */
const places = settings.databaseUrl ? 10 : 1
/** For each client. Phones ask for several things at once. */
const most = { atATime: 4, waiting: 100, away: 20 }

interface Client {
  running: number
  waiting: { since: number; start: () => void }[]
  /** Requests that wait for something other than the database. */
  away: number
  /** Milliseconds for which its requests ran lately, as of `usedAt`. */
  used: number
  usedAt: number
  servedAt: number
  isUser: boolean
}

const clients = new Map<string, Client>()
let running = 0

interface Place {
  client: Client
  since: number
  /** How many things the request waits for outside the queue; it holds its place only without any. */
  away: number
  isOver: boolean
}

/** The place of the current request. */
const current = new AsyncLocalStorage<Place>()

/**
 * Runs a request when its client's turn comes. Of all who wait, the client that has used the least time lately goes first,
 * so a client that sends hundreds of requests delays its own.
 */
export async function queueFairly<Result>(name: string, work: () => Promise<Result>): Promise<Result> {
  const client = clients.get(name) ?? newClient(name)
  if (client.waiting.length >= most.waiting) throw new Refusal(3, '操作太频繁，请稍后再试', 429)
  clients.set(name, client)
  await new Promise<void>((start) => {
    client.waiting.push({ since: Date.now(), start })
    startNext()
  })
  const place = { client, since: Date.now(), away: 0, isOver: false }
  try {
    return await current.run(place, work)
  } finally {
    place.isOver = true
    if (!place.away) leave(place)
  }
}

/** For routes that read the database but are no operation, such as the page behind a printed code. */
export const inQueue: MiddlewareHandler = (request, next) => queueFairly(clientOf(request), next)

/**
 * Gives the request's place to others while it waits for something other than the database, such as an outside service. It
 * goes on at once afterwards: it may hold a transaction for which the others wait.
 */
export async function outsideQueue<Result>(work: () => Promise<Result>): Promise<Result> {
  const place = current.getStore()
  if (!place || place.isOver) return work()
  const { client } = place
  if (client.away >= most.away) throw new Refusal(3, '操作太频繁，请稍后再试', 429)
  client.away++
  if (!place.away++) leave(place)
  try {
    return await work()
  } finally {
    client.away--
    // A request may have ended without waiting for all that it had asked for.
    if (!--place.away && !place.isOver) {
      take(client)
      place.since = Date.now()
    }
  }
}

/**
 * Ends the request's turn and waits for its next one, between the steps of long work. Others would wait forever for a
 * transaction that is still open.
 */
export async function giveWay() {
  const place = current.getStore()
  if (!place || place.isOver || place.away) return
  place.away++
  await new Promise<void>((start) => {
    place.client.waiting.push({ since: Date.now(), start })
    leave(place)
  })
  place.since = Date.now()
  // Meanwhile it may have ended, or begun to wait for something else.
  if (--place.away || place.isOver) leave(place)
}

/** Users are named by their id, guests by their network address. */
const newClient = (name: string): Client => ({
  running: 0,
  waiting: [],
  away: 0,
  used: 0,
  usedAt: 0,
  servedAt: 0,
  isUser: isUser(name),
})

function take(client: Client) {
  running++
  client.running++
  client.servedAt = Date.now()
}

function leave({ client, since }: Place) {
  client.running--
  const now = Date.now()
  client.used = usedLately(client, now) + now - since
  client.usedAt = now
  void passOn()
}

/**
 * The next request is chosen once this thread has read what other clients have sent while the database kept it busy: a new
 * connection and its request take several turns of the event loop.
 */
async function passOn() {
  for (let turn = 0; turn < 5; turn++) await setImmediate()
  running--
  startNext()
}

function startNext() {
  while (running < places) {
    const next = findNext()
    if (!next) break
    take(next)
    next.waiting.shift()!.start()
  }
  if (clients.size > 5000) forgetIdle()
}

function findNext() {
  const now = Date.now()
  const ready = [...clients.values()].filter(({ waiting, running }) => waiting.length && running < most.atATime)
  return ready.reduce<Client | undefined>(
    (first, client) => (first && goesBefore(first, client, now) ? first : client),
    undefined,
  )
}

/** Among clients that are as busy, the one that was served longest ago goes first. */
function goesBefore(one: Client, other: Client, now: number) {
  const difference = burden(one, now) - burden(other, now) || one.servedAt - other.servedAt
  return (difference || one.waiting[0]!.since - other.waiting[0]!.since) <= 0
}

const halfLife = 10_000

const usedLately = ({ used, usedAt }: Client, now: number) => used * 0.5 ** ((now - usedAt) / halfLife)

/** In steps, so that light use doesn't count. A network address costs nothing, so it comes after users who are as busy. */
const burden = (client: Client, now: number) => Math.floor(usedLately(client, now) / 300) + (client.isUser ? 0 : 3)

function forgetIdle() {
  for (const [name, { running, waiting, away }] of clients) {
    if (!running && !waiting.length && !away) clients.delete(name)
  }
}
