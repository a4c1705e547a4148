/*
 * Compares what the app shows of a crop's knowledge with the library the server is filled from.
 * Each way, such as { type: '0' } or { mode: 'disease' }, goes through kindOf to a kind; its list
 * gives the entries, and these go back into the kind's medicines and plans. The second test looks
 * at the requests themselves, to see that both ways to a kind ask for plans with the same flag.
 */
import { expect, test, vi } from 'vitest'
import { allEntries } from '../../../server/features/knowledge/library'
import type { Kind as KindName } from '../../../server/features/knowledge/tables'
import { askAsDemoFarmer } from '../../../tests/harness/farmer'
import type { Query } from '@/runtime/pages/link'
import type { KnowledgeDetail } from './detail'
import { kindOf } from './kindOf'

/**
 * The id by which the app asks for the crop that the library calls 番茄.
 */
const tomato = '29'

/** Two ways lead to the same knowledge: a list of types, and a crop's menu. */
const ways: [way: Query, kind: KindName][] = [
  [{ type: '0' }, 'disease'],
  [{ type: '1' }, 'pest'],
  [{ type: '3' }, 'soil'],
  [{ type: '5' }, 'stress'],
  [{ type: '6' }, 'variety'],
  [{ type: '7' }, 'case'],
  [{ type: '8' }, 'deficiency'],
  [{ mode: 'disease' }, 'disease'],
  [{ mode: 'pest' }, 'pest'],
  [{ mode: 'fertiliz' }, 'soil'],
  [{ mode: 'duress' }, 'stress'],
  [{ mode: 'crop' }, 'variety'],
  [{ mode: 'difficult' }, 'case'],
  [{ mode: 'lack' }, 'deficiency'],
]

test.each(ways)('%o lists each %s of a crop, with the medicines and plans of that one alone', async (way, kind) => {
  await askAsDemoFarmer()
  const { list, medicines, plans } = kindOf(way)!
  // The name is taken out before the entry is passed on, so medicines and plans have to be found
  // by its ids.
  async function read({ bname, ...entry }: KnowledgeDetail) {
    const details = (await plans?.(entry, tomato))?.flatMap(({ details }) => details)
    return { name: bname, doses: (await medicines?.(entry, tomato))?.map(({ dosage }) => dosage), details }
  }
  const shown = await Promise.all((await list(tomato))!.map(({ entry }) => read(entry!)))
  const documented = allEntries().filter((entry) => entry.crop === '番茄' && entry.kind === kind)
  // Order counts as well as content. A kind without medicines or plans gives undefined on both
  // sides.
  expect(shown).toEqual(
    documented.map((entry) => ({
      name: entry.name,
      doses: entry.medicines && Object.values(entry.medicines),
      details: entry.plans && Object.values(entry.plans).flat(),
    })),
  )
})

test.each([
  [1, { type: '3' }, { mode: 'fertiliz' }],
  [2, { type: '5' }, { mode: 'duress' }],
  [3, { type: '8' }, { mode: 'lack' }],
])('plans are asked for with flag %i where %o or %o leads to them', async (flag, ...ways) => {
  await askAsDemoFarmer()
  // Kept before the stub takes its place, so that the stub can pass requests on without calling
  // itself.
  const reach = fetch
  const sent: string[] = []
  vi.stubGlobal('fetch', (address: string, init?: RequestInit) => {
    sent.push(`${address} ${String(init?.body)}`)
    return reach(address, init)
  })
  for (const way of ways) {
    const { list, plans } = kindOf(way)!
    const [row] = (await list(tomato))!
    await plans!(row!.entry!, tomato)
    // Plans are asked for after the list, so theirs is the last request. The pattern takes either
    // name of the field and either way of writing it, such as flag=1 or "flagInfo":1.
    expect(sent.at(-1)).toMatch(new RegExp(`flag(Info)?\\W+${flag}`))
  }
})
