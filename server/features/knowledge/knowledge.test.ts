/*
 * Checks the stored knowledge, and the texts that farmers read, against each other and against the
 * library. Some tests query the database through entriesOf, medicinesOf and plansOf; others read
 * allEntries directly, together with articles, demo answers and crop documents. Several gather the
 * offenders in a list and compare it with an empty one, so that a failure names them all. The
 * tests share one database, and the last one empties the entries and fills them again, so it has
 * to leave as many as it found.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { isNotNull } from 'drizzle-orm'
import { expect, test } from 'vitest'
import { db } from '../../../tests/harness/servers'
import { readDosage } from '@/features/knowledge/dosage'
import { nineCrops } from '@/features/standards/nineCrops'
import { fillReferences } from '../../references'
import { loadTable } from '../../pictures/table'
import { cameraAlerts } from '../cameras/tables'
import { products } from '../standards/tables'
import { questions } from '../community/demoQuestions'
import { everyArticle } from '../home/articles/all'
import { bannedPesticides, partlyBannedPesticides } from './bannedPesticides'
import { entriesOf, medicinesOf, plansOf } from './entries'
import { allEntries } from './library'
import { kinds, knowledgeEntries, knowledgeMedicines } from './tables'

test('each of the nine crops has the diseases that its tile promises, and at least two entries of every other kind', async () => {
  for (const { name: crop, id, diseases } of nineCrops) {
    for (const kind of kinds) {
      // The id is a number, so entriesOf matches it directly instead of going through cropNamed.
      const entries = await entriesOf(db, id, kind)
      // The number of diseases has to match exactly: adding or removing one for these crops means
      // changing its count in nineCrops too. The other kinds only have a lower bound of two.
      if (kind === 'disease') expect(entries, crop).toHaveLength(diseases)
      else expect(entries.length, `${crop} ${kind}`).toBeGreaterThan(1)
      // Recognition answers with a list of names and scores, and the app takes these signs out of it.
      for (const { name } of entries) expect(name).toMatch(/^[^:#%gy\s]+$/)
    }
  }
})

test('of every crop in the catalogue something of each kind is known, and every entry has its picture', async () => {
  const drawings = await loadTable()
  // Only products with a classId are checked here; the others may have no knowledge at all.
  for (const { id, name } of await db.select().from(products).where(isNotNull(products.classId))) {
    // Diseases need at least two entries per crop, while one is enough for the other kinds.
    expect((await entriesOf(db, id, 'disease')).length, name).toBeGreaterThan(1)
    for (const kind of kinds) expect((await entriesOf(db, id, kind)).length, `${name} ${kind}`).toBeGreaterThan(0)
  }
  // This goes through all stored entries, whichever crop they belong to. The picture is also the
  // message, so a failure tells which drawing is lacking.
  for (const { picture } of await db.select().from(knowledgeEntries)) expect(drawings.has(picture), picture).toBe(true)
})

test('knowledge is found by any name of a crop, and what helps comes with it', async () => {
  const [blight] = await entriesOf(db, '西红柿', 'disease')
  // 西红柿 is found through cropNamed, and entriesOf sorts by id, so this is the crop's disease with
  // the lowest id. Putting another disease before it, or giving the product another id than 29,
  // breaks the test.
  expect(blight).toMatchObject({ name: '早疫病', productId: 29 })
  // The first three fields together spell the label 250克/升嘧菌酯悬浮剂, which shows that it was cut in
  // the right places. Medicines are sorted by id as well, so the order in which they are stored
  // matters here.
  expect((await medicinesOf(db, blight!.id))[0]).toMatchObject({
    contents: '250克/升',
    activeIngredient: '嘧菌酯',
    dosageForm: '悬浮剂',
    toxicity: '低毒',
  })
  // Entries of these three kinds are helped by plans, so one without a plan would leave the reader
  // with no measure to take.
  for (const kind of ['soil', 'stress', 'deficiency'] as const) {
    for (const { id, name } of await entriesOf(db, '梨树', kind)) expect(await plansOf(db, id), name).not.toEqual([])
  }
})

test('every medicine has a label that splits into its parts', async () => {
  for (const medicine of await db.select().from(knowledgeMedicines)) {
    // Contents begin with a digit and end in a percentage or an amount per 升, 克, 毫克 or 毫升. Both
    // 10% and 32000IU/毫克 fit.
    expect(medicine.contents).toMatch(/^\d.*(%|\/升|\/克|\/毫[克升])$/)
    // A digit left in the ingredient, or 悬浮剂 at its end, means that the label was cut too early or
    // too late.
    expect(medicine.activeIngredient).not.toMatch(/\d|悬浮剂$/)
    expect(medicine.dosageForm).not.toBe('')
  }
})

test('every medicine says how long to wait before picking, unless there is nothing to pick yet', () => {
  // Words for treatments of seed, seedbeds, buds or bait, among others, which need no waiting
  // time. The dosage 240～320克/100公斤姜种，浸种30分钟 passes by 浸种.
  const isEarly = /拌种|浸种|浸泡|发芽前|萌芽前|播种时|播前|涂抹|苗床|拌料|诱罐|再上市/
  // Kinds without medicines fall back to an empty object and add nothing. A waiting time of 0
  // counts as silent just like a missing one, since the filter tests for a falsy value.
  const silent = allEntries().flatMap(({ crop, name, medicines = {} }) =>
    Object.values(medicines)
      .filter((dosage) => !readDosage(dosage).daysBeforeHarvest && !isEarly.test(dosage))
      .map((dosage) => `${crop}${name}: ${dosage}`),
  )
  expect(silent).toEqual([])
})

test('nothing that farmers read recommends a pesticide that is banned, and the article about them names them all', () => {
  // Both lists are objects whose values are arrays of names; the groups are dropped here, so
  // partly banned pesticides are treated as strictly as the others.
  const banned = [bannedPesticides, partlyBannedPesticides].flatMap((list) => Object.values(list).flat())
  const article = everyArticle.find(({ name }) => name === 'banned-pesticides')!
  // The names have to stand in the article letter for letter; another spelling of the same
  // substance doesn't count.
  expect(banned.filter((name) => !article.text.includes(name))).toEqual([])

  // The documents are read as raw text, so names in their comments count too. The folder must hold
  // files only, as reading a subfolder would throw.
  const standards = join(import.meta.dirname, '../standards/cropDocuments')
  // The article about the bans has to name them, so it alone is left out of the search.
  const others = everyArticle.filter((one) => one !== article)
  // One string of JSON lets a single search cover all fields, however deeply nested. Chinese
  // characters stay unescaped in it, so names can still be found.
  const texts = JSON.stringify([allEntries(), others, questions])
  const documents = readdirSync(standards).map((file) => readFileSync(join(standards, file), 'utf8'))
  // Any mention fails, even a warning not to use the pesticide, and so does a longer name that
  // contains a banned one.
  expect(banned.filter((name) => [texts, ...documents].some((text) => text.includes(name)))).toEqual([])
})

test('answers and articles name doses and waiting times as the library does', () => {
  // The same label stands under several crops and troubles; the set keeps a text from being
  // compared with it more than once.
  const names = [...new Set(allEntries().flatMap(({ medicines = {} }) => Object.keys(medicines)))]
  // Comments take over the crop of their question, whereas articles bring their own crop and text.
  const texts = [
    ...questions.flatMap(({ crop, comments = [] }) => comments.map(([, text]) => ({ crop, text }))),
    ...everyArticle,
  ]
  const differing: string[] = []
  let compared = 0
  for (const { crop, text } of texts) {
    for (const name of names.filter((medicine) => text.includes(medicine))) {
      // Only dosages for the crop of the text count. If the library doesn't list the medicine for
      // that crop, the list stays empty, no waiting time can match, and the text is reported.
      const dosages = allEntries()
        .filter((entry) => entry.crop === crop)
        .flatMap(({ medicines = {} }) => Object.entries(medicines).filter(([medicine]) => medicine === name))
        .map(([, dosage]) => dosage)
      // Reads the dose between the first mention of the label and the next, within the same
      // clause. "一亩 50 到 80 克" gives 50, 80 and 克, which must then open a dosage as "50～80克/亩". A
      // text that gives no dose in this form leaves from undefined and passes.
      const [, from, to, unit] = text.split(name)[1]!.match(/^[^。；]*?一亩 ([\d.]+) 到 ([\d.]+) (毫升|克)/) ?? []
      const isDoseKnown = !from || dosages.some((dosage) => dosage.startsWith(`${from}～${to}${unit}/亩`))
      // A dosage without waiting days counts as 0, which the next check lets pass. For 14 days the
      // text must say "等 14 天再采" or "等 14 天再摘", with or without the spaces. One matching dosage is
      // enough, as the medicine may have different waits for different troubles of the crop.
      const days = dosages.map((dosage) => readDosage(dosage).daysBeforeHarvest ?? 0)
      // Texts leave out the single day after living preparations such as Bacillus subtilis.
      const isWaitKnown = days.some((wait) => wait <= 1 || new RegExp(`等 ?${wait} ?天再[采摘]`).test(text))
      // Dose and waiting time are checked separately, and either one is enough to report the pair
      // of crop and medicine.
      if (!isDoseKnown || !isWaitKnown) differing.push(`${crop}: ${name}`)
      compared++
    }
  }
  // Guards against an empty comparison: if the texts stopped naming medicines by their full label,
  // the list of differences would be empty without anything having been checked.
  expect(compared).toBeGreaterThan(10)
  expect(differing).toEqual([])
})

test('what cameras warn of can be looked up', async () => {
  const alerts = await db.select().from(cameraAlerts)
  for (const { name, isStranger } of alerts) {
    // Alerts about strangers name no disease, so there is nothing to look up.
    if (isStranger) continue
    // An alert's name is the crop followed by the disease, in the manner of 大蒜锈病. One that begins
    // with none of the nine crops makes this line throw, which fails the test as well.
    const crop = nineCrops.find((one) => name.startsWith(one.name))!.name
    expect((await entriesOf(db, crop, 'disease')).map((disease) => crop + disease.name)).toContain(name)
  }
})

test('a database from before there was any knowledge gets it at the next start', async () => {
  // The count is taken from the filled database rather than written down, so adding knowledge
  // doesn't break this test.
  const before = await db.$count(knowledgeEntries)
  await db.delete(knowledgeEntries)
  // Filling must notice that the entries are gone although other reference data is still there.
  await fillReferences(db)
  expect(await db.$count(knowledgeEntries)).toBe(before)
  // A second run on a filled table must add nothing, or each start would double the knowledge.
  await fillReferences(db)
  expect(await db.$count(knowledgeEntries)).toBe(before)
})
