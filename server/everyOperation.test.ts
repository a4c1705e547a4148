/*
 * Sends each operation's sample request to servers that work inside one open transaction, and
 * checks who gets to see or change the demo farmer's data, and that repeating or correcting a
 * request adds nothing twice. The samples, a registered stranger and the farmer's secrets are
 * prepared once, while the module loads. `inPassing` wraps the database work of a test and rolls
 * it back, and savepoints within it give single requests the same starting data. Two of the tests
 * send through `watchFarmer`, which reports leaked secrets and changed rows; long loops gather
 * faults in a list, so that one run names them all.
 */
import { sql } from 'drizzle-orm'
import { getTableConfig } from 'drizzle-orm/pg-core'
import { expect, test, vi } from 'vitest'
import { secretsOf, tables, watchRowsOf } from '../tests/harness/belongings'
import { registerStranger, stayInForm } from '../tests/harness/farmer'
import { copyFarm } from '../tests/harness/neighbour'
import { operations } from '../tests/harness/operations'
import { signIn } from '../tests/harness/phone'
import { connect, db } from '../tests/harness/servers'
import { createServers } from './app'
import type { Database } from './database'
import { demoUser } from './demo'
import { loadSamples } from './features'
import { everyArticle } from './features/home/articles/all'
import { attempts, replies } from './tables'
import { enterprises } from './features/profile/tables'
import * as phone from './phone/samples'
import * as pictures from './pictures/samples'
import type { Sample, Samples } from './sample'
import { sendRelayCommand } from '@/features/greenhouse/operations'
import { identifyUser } from '@/runtime/phone/operations'
import { ask } from '@/shell/ask'
import { rememberUser } from '@/shell/user'

/**
 * `loadSamples` reads the features folder only, so the samples of the phone and the pictures,
 * which lie outside it, are added by hand.
 */
const features: Samples[] = [...(await loadSamples()), phone, pictures]
/**
 * The key is the operation object itself, not its name. Of two samples for the same operation the
 * later one wins.
 */
const sampleOf = new Map(features.flatMap(({ samples }) => samples.map((sample) => [sample.operation, sample])))
/** Those without a sample make the first test fail, and no other. */
const sampled = operations.flatMap(({ name, operation }) => {
  const sample = sampleOf.get(operation)
  return sample ? [{ name, operation, sample }] : []
})
const published = new Set<unknown>(features.flatMap((feature) => feature.published ?? []))

/** Grows with the number of operations, of which each is sent several times. */
const patience = 5 * 60_000

/**
 * Registered before a test opens its transaction, so the tests can share this user and its id.
 */
const stranger = await registerStranger()
const articles = JSON.stringify(everyArticle)
/** Articles say what a few tasks are called, such as 番茄定植. */
const secrets = (await secretsOf(db, demoUser.id, published)).filter((text) => !articles.includes(text))

/** Sends samples from browsers, and tells what came of it for the farmer. */
async function watchFarmer(transaction: Database) {
  // Call this after the browsers have signed in: the savepoint below is what each request returns
  // to, and what was written before it survives.
  const look = await watchRowsOf(transaction, demoUser.id)
  await transaction.execute(sql`SAVEPOINT as_filled`)

  /** Each request finds the data as it is now. */
  async function fieldsOf({ fields }: Sample) {
    // PostgreSQL keeps a savepoint after rolling back to it, so this works any number of times.
    await transaction.execute(sql`ROLLBACK TO SAVEPOINT as_filled`)
    return fields(transaction)
  }

  /** The browser takes this user for its own. */
  async function send(sample: Sample, browser: ReturnType<typeof connect>, uid: number, changes: object = {}) {
    const given = { ...(await fieldsOf(sample)), ...changes }
    // Has to come after `fieldsOf`, which rolls back and may let the sample write rows of its own;
    // read earlier, those would count as changes made by the request.
    const before = await look()
    // The stub decides whose session sends the request, `rememberUser` whom the browser claims to
    // be. The two may differ on purpose.
    vi.stubGlobal('fetch', browser)
    rememberUser(String(uid))
    const { statusCode, data } = await ask(sample.operation, given)
    const [said, heard] = [JSON.stringify(data) ?? '', JSON.stringify(given)]
    // A secret that the request itself contained is no leak, as the reply may merely echo it.
    const told = secrets.filter((secret) => said.includes(inJson(secret)) && !heard.includes(inJson(secret)))
    // Rows are compared by identity, so `look` must return the very same value, such as an equal
    // string, for a table that didn't change.
    const changed = [...(await look())].flatMap(([table, rows]) =>
      rows === before.get(table) || sample.mayChange.includes(table) ? [] : [getTableConfig(table).name],
    )
    return { statusCode, said, code: (data as { code?: number })?.code, told, changed }
  }
  return { fieldsOf, send }
}

test(
  'every operation is answered, and neither tells nor changes what is somebody else’s',
  { timeout: patience },
  async () => {
    // With an empty list of secrets no reply could ever tell one, and the checks below would pass
    // without checking.
    expect(secrets).toContain(demoUser.phone)
    const faults: string[] = []

    await inPassing(db, async (transaction) => {
      const servers = await createServers(transaction)
      // All three talk to the same servers, but `guests` never signs in.
      const [farmers, strangers, guests] = [connect(servers), connect(servers), connect(servers)]
      await signIn(farmers)
      await signIn(strangers, stranger)
      const { send } = await watchFarmer(transaction)

      for (const { name, operation } of operations) {
        const tell = (fault: string) => faults.push(`${name} ${fault}`)
        const sample = sampleOf.get(operation)
        if (!sample) {
          tell('has no sample: add one to samples.ts beside its handler')
          continue
        }
        // The farmer goes first, because this reply is what the replies to the others are compared
        // with.
        const { statusCode, code, said, changed: changedOwn } = await send(sample, farmers, demoUser.id)
        // For a `bare` operation the status alone decides; others must also answer with the code
        // that their sample expects.
        const isExpected = statusCode === 200 && (operation.bare || code === sample.code)
        if (!isExpected) tell(`answers the demo farmer with ${statusCode} ${said}`)
        // A change may say the same to everybody: its rows show whom it is for.
        const mustDiffer = operation.personal && !sample.isAlike && !(operation.changes && changedOwn.length)

        // The last one has the stranger's session but claims the farmer's id, so it catches
        // handlers that believe the claim.
        const others = [
          { who: 'a guest', browser: guests, uid: demoUser.id },
          { who: 'a stranger', browser: strangers, uid: stranger.id },
          { who: 'a stranger in the farmer’s name', browser: strangers, uid: demoUser.id },
        ]
        for (const { who, browser, uid } of others) {
          // Every `send` starts from the savepoint, so nobody meets what the request before theirs
          // has changed.
          const { statusCode, said: reply, told, changed } = await send(sample, browser, uid)
          // A refusal is a fine answer here; only a failure of the server counts.
          if (statusCode >= 500) tell(`answers ${who} with ${statusCode}`)
          if (operation.personal && browser === guests && statusCode !== 401) tell('lets a guest in')
          if (mustDiffer && reply === said) {
            tell(`does the same for ${who} as for the farmer: it doesn’t ask whose a row is, or its sample finds none`)
          }
          if (told.length) tell(`tells ${who} ${told.join(', ')}`)
          if (changed.length) tell(`lets ${who} change the farmer’s ${changed.join(', ')}`)
        }
      }
    })
    expect(faults).toEqual([])
  },
)

test('an id of one’s own among a neighbour’s opens none of theirs', { timeout: patience }, async () => {
  const faults: string[] = []
  await inPassing(db, async (transaction) => {
    // `counterpart` takes a value from the farmer's request and gives the stranger's own in its
    // place, or undefined where there is none.
    const counterpart = await copyFarm(transaction, demoUser.id, stranger.id, secrets)
    const strangers = connect(await createServers(transaction))
    await signIn(strangers, stranger)
    const { fieldsOf, send } = await watchFarmer(transaction)

    for (const { name, sample } of sampled) {
      // One field is exchanged at a time while the rest still name the farmer's things. A request
      // with two such ids is sent twice, each time with one id of the stranger's and one of the
      // farmer's, so a handler that checks only one of them is found out.
      for (const [field, value] of Object.entries(await fieldsOf(sample))) {
        const theirs = counterpart(value)
        if (theirs === undefined) continue
        const { statusCode, told, changed } = await send(sample, strangers, stranger.id, { [field]: theirs })
        const tell = (fault: string) => faults.push(`${name} ${fault} to whoever names a ${field} of their own`)
        if (statusCode >= 500) tell(`answers ${statusCode}`)
        if (told.length) tell(`tells ${told.join(', ')}`)
        if (changed.length) tell(`changes the farmer’s ${changed.join(', ')}`)
      }
    }
  })
  expect(faults).toEqual([])
})

/**
 * The test below submits a form, corrects it and submits it again, which only makes sense for
 * these operations.
 */
const adding = sampled.filter(({ operation }) => operation.changes === 'correctable')

test.each(adding)('$name adds one thing, however its form is corrected', async ({ operation, sample }) => {
  await inPassing(db, async (transaction) => {
    // A user can have one enterprise only.
    await transaction.delete(enterprises)
    const farmers = connect(await createServers(transaction))
    await signIn(farmers)
    rememberUser(String(demoUser.id))
    const correct = stayInForm(farmers)
    const { fields, idField } = sample
    // A sample that changes an existing thing names the field with its id, which is overwritten
    // here so that the request adds a thing instead.
    const given = { ...(await fields(transaction)), ...(idField && { [idField]: '' }) }

    /** How many rows there are more. */
    async function add(fields: object) {
      const before = await countRows(transaction)
      // A reply without a code passes as 1, so only an explicit other code fails.
      const { code = 1 } = (await ask(operation, fields)).data as { code?: number }
      expect(code).toBe(1)
      return (await countRows(transaction)) - before
    }
    const hint = 'nothing added: where the sample changes a thing, it says with which `idField`'
    // Without this first check the zeros below would prove nothing, since a request that never
    // adds would pass them.
    expect(await add({ ...given, name: '新的' }), hint).toBeGreaterThan(0)
    correct()
    expect(await add({ ...given, name: '改过的' })).toBe(0)
    // The corrected form is sent once more unchanged, as after a lost reply, and still may not add
    // a row.
    expect(await add({ ...given, name: '改过的' })).toBe(0)
  })
})

test('a repeated request gets the same reply and changes nothing twice', { timeout: patience }, async () => {
  const faults: string[] = []
  await inPassing(db, async (transaction) => {
    const farmers = connect(await createServers(transaction))
    await signIn(farmers)
    stayInForm(farmers)
    await transaction.execute(sql`SAVEPOINT as_filled`)
    // A machine's run begins anew, and so does a login at a provider.
    const areNew = new Set<unknown>([sendRelayCommand, identifyUser])
    for (const { name, operation, sample } of sampled) {
      // Operations that change nothing, or change things in another way, are left out.
      if (!['once', 'repeatable'].includes(operation.changes ?? '') || areNew.has(operation)) continue
      await transaction.execute(sql`ROLLBACK TO SAVEPOINT as_filled`)
      rememberUser(String(demoUser.id))
      // Built once and sent twice: calling `fields` again could give other values, and the second
      // request would be no repetition.
      const given = await sample.fields(transaction)
      const codeOf = async () => ((await ask(operation, given)).data as { code?: number }).code
      const code = await codeOf()
      // Counted after the first request, which may add rows. If it takes 10 rows to 11, the second
      // has to leave 11.
      const rows = await countRows(transaction)
      const again = await codeOf()
      if (again !== code) faults.push(`${name} answers ${code}, and then ${again}`)
      if ((await countRows(transaction)) !== rows) faults.push(`${name} adds something each time`)
    }
  })
  expect(faults).toEqual([])
})

/** In all tables but those that keep count of requests. */
async function countRows(db: Database) {
  const counts = tables.filter((table) => table !== replies && table !== attempts).map((table) => db.$count(table))
  return (await Promise.all(counts)).reduce((sum, count) => sum + count)
}

/**
 * Replies are searched as JSON text, in which a secret such as a"b is written a\"b. The slice
 * takes off the surrounding quotes.
 */
const inJson = (text: string) => JSON.stringify(text).slice(1, -1)

/** Takes back whatever the work did to the database. */
async function inPassing<Result>(db: Database, work: (transaction: Database) => Promise<Result>): Promise<Result> {
  // The result is kept out here because the transaction always ends by throwing and can't return
  // it.
  let done: { result: Result } | undefined
  const rollback = new Error('taken back')
  await db
    .transaction(async (transaction) => {
      done = { result: await work(transaction) }
      // Drizzle rolls a transaction back when its callback throws.
      throw rollback
    })
    .catch((error) => {
      // Only this call's own error object is swallowed; a failed expectation or a database error
      // still reaches the test.
      if (error !== rollback) throw error
    })
  return done!.result
}
