/*
 * Asks the registers through the servers, in the way that the outside service is asked. Most tests
 * read what the built-in entries say and compare it with the library or with one another. The last
 * one sets an address and replaces `fetch`, to see what would be sent outside.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { connect } from '../../../tests/harness/servers'
import { settings } from '../../settings'
import { library } from '../knowledge/library'

const { registry } = settings.outsideServices
// The settings are one object shared with the servers, so an address left in it would send later
// tests outside.
afterEach(() => Object.assign(registry, { address: '' }))

type Said = Record<string, string>

/** Asks as the registries' own service is asked, and gives what it says. */
async function ask<Info = Said[]>(t: string, fields: Said, method = 'GET') {
  const reply = await connect()(`/registry/zt/api/?${new URLSearchParams({ t, ...fields })}`, { method })
  // Unwraps twice, since `info` is itself JSON text. An empty `info`, as for an unknown
  // enterprise, makes this throw.
  return JSON.parse(((await reply.json()) as { info: string }).info) as Info
}
const search = (t: string, keyword: string) => ask(t, { keyword })
const namesOf = (rows: Said[]) => rows.map(({ name }) => name)

test('every variety and every medicine of the crops’ library is registered for its crop', async () => {
  // An empty keyword is contained in every text and so lists the whole register.
  const [seeds, pesticides] = [await search('find_zz', ''), await search('find_ny', '')]
  const approved = seeds.map(({ type, name }) => `${type} ${name}`)
  const usedFor = new Map(pesticides.map(({ name, tag_purpose }) => [name, tag_purpose]))
  for (const [crop, { varieties = [], diseases, pests }] of Object.entries(library)) {
    for (const { name } of varieties) expect(approved).toContain(`${crop} ${name}`)
    for (const { name, medicines } of [...diseases, ...pests]) {
      for (const [medicine, dosage] of Object.entries(medicines)) {
        // Builds the wording of `use` in pesticides.ts again, so the two must change together. A
        // medicine that isn't registered gives undefined here and fails as well.
        expect(usedFor.get(medicine)).toContain(`${name.startsWith(crop) ? '' : crop}${name}：${dosage}`)
      }
    }
  }
})

// 百菌清75% stands nowhere as a whole, so it is found by its parts 百菌清, 75 and %. 普罗旺斯番茄 is found
// whole, because seeds are searched by name and crop joined.
test.each([
  ['find_ny', '嘧菌酯', '250克/升嘧菌酯悬浮剂'],
  ['find_ny', '７５％ 百菌清', '75%百菌清可湿性粉剂'],
  ['find_ny', '百菌清75%', '75%百菌清可湿性粉剂'],
  ['find_ny', '苯甲嘧菌酯', '325克/升苯甲·嘧菌酯悬浮剂'],
  ['find_ny', 'pd20249001', '250克/升嘧菌酯悬浮剂'],
  ['find_ny', '西红柿早疫病', '250克/升嘧菌酯悬浮剂'],
  ['find_zz', '西红柿', '普罗旺斯'],
  ['find_zz', '普罗旺斯番茄', '普罗旺斯'],
  ['find_fl', '黄腐酸钾', '矿源黄腐酸钾'],
  ['find_qy', '耘盾', '潍坊耘盾作物科学有限公司'],
])('%s finds by %s what is registered as %s', async (registry, typed, name) => {
  expect(namesOf(await search(registry, typed))).toContain(name)
})

test('a search for a crop finds nothing that is only for another', async () => {
  // 樱桃 and 猕猴桃 contain 桃 as well, so this fails if crops are compared as mere text.
  const peaches = await search('find_zz', '桃')
  expect(new Set(peaches.map(({ type }) => type))).toEqual(new Set(['桃']))
  expect(await search('find_ny', '没有这种药')).toEqual([])
})

test('whoever makes something registered is registered too, and nothing is null', async () => {
  // Collects makers from three registers, and looks each up by the exact name that its products
  // carry.
  const makers = new Set<string>()
  for (const registry of ['find_zz', 'find_ny', 'find_fl']) {
    for (const { fac_name } of await search(registry, '')) makers.add(fac_name!)
  }
  for (const name of makers) {
    expect(await ask<Said>('find_qy_show', { name })).toMatchObject({ name, status: expect.any(String) })
  }
  expect(JSON.stringify(await ask('find_qy', { keyword: '' }, 'POST'))).not.toContain('null')
})

test('a fertiliser’s form and crops change places between a list and its registration', async () => {
  const [found] = await search('find_fl', '螯合铁')
  const [registered] = await ask('find_fl_show', { id: found!.id! })
  expect(found).toMatchObject({ dosage: expect.stringContaining('草莓'), corp: '粉剂' })
  expect(registered).toMatchObject({ dosage: '粉剂', corp: found!.dosage })
})

test('the real service is asked for exactly what was typed', async () => {
  // Answers with an empty list, which `ask` can still parse.
  const asked = vi.fn<(address: string, init: RequestInit) => Promise<Response>>(async () =>
    Response.json({ info: '[]' }),
  )
  vi.stubGlobal('fetch', asked)
  Object.assign(registry, { address: 'https://registry.example' })
  // Unless encoded, these signs would split the query, cut it off or turn into spaces.
  const keyword = '寿光 a&b#+='
  await search('find_zz', keyword)
  await ask('find_qy', { keyword }, 'POST')

  const [seeds, enterprises] = asked.mock.calls.map(([address]) => new URL(address).searchParams)
  expect([...seeds!]).toEqual([
    ['t', 'find_zz'],
    ['keyword', keyword],
  ])
  // Pairs are compared in order, and the 13 digits are the time in milliseconds.
  expect([...enterprises!]).toEqual([
    ['t', 'find_qy'],
    ['keyword', keyword],
    ['t', expect.stringMatching(/^\d{13}$/)],
  ])
  expect(asked.mock.calls[1]![1]).toMatchObject({ method: 'POST' })
})
