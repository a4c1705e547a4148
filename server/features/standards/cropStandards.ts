/*
 * Turns the crop documents into the catalogue's stages, ranges, standards and work, then passes
 * the changes on to users' copies. Each document is parsed into three tables, whose rows become
 * records that are matched with what the database already holds. Work is written last of these,
 * because it needs the ids of both its standard and its stage. The state before the first write
 * has to be noted, since users' unedited copies are recognised by it.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { inArray, isNull } from 'drizzle-orm'
import { factors } from '../../../src/features/standards/factors'
import type { Database } from '../../database'
import type { Crop } from '../../pictures/crops'
import { keep, removeOthers } from '../../references'
import { describeTreatment } from '../knowledge/crops/treatments'
import { correctCopies, noteVersions, watchStages } from './corrections'
import { describeOperation, environments, standardClasses } from './dictionaries'
import { farmOperations, products, stageRanges, stages, standards } from './tables'

const folder = join(import.meta.dirname, 'cropDocuments')

/** A row of a document's table, each cell under its column's heading. */
type Row = Record<string, string>

/**
 * The tables in the order in which they stand in a document: kinds become standards, life becomes
 * stages, and work becomes operations.
 */
interface CropDocument {
  crop: typeof products.$inferSelect
  kinds: Row[]
  life: Row[]
  work: Row[]
}

/** The catalogue's standards. Each crop has a document, written as an agronomist would write it. */
export async function fillStandards(db: Database) {
  const crops = await db.select().from(products).where(isNull(products.ownerId))
  const files = readdirSync(folder).sort()
  const documents = files.map((file) => readDocument(file, crops))

  // Both calls must come before the first write: they note the old work and the old stages, which
  // could not be told from the new ones afterwards.
  await noteVersions(db)
  const correctStages = await watchStages(db)
  const life = documents.flatMap(stagesIn)
  // Ranges, and later work, find their source by place, so `keep` has to return the rows in the
  // order in which it was given them.
  const keptStages = await keep(db, stages, [stages.productId, stages.name], life)
  const ranges = keptStages.flatMap(({ id: stageId }, place) =>
    life[place]!.ranges.map((range) => ({ stageId, ...range })),
  )
  await keep(db, stageRanges, [stageRanges.stageId, stageRanges.factor], ranges)

  const ways = documents.flatMap(standardsIn)
  const keptStandards = await keep(db, standards, [standards.productId, standards.name], ways)
  const work = keptStandards.flatMap(({ id: standardId, productId }, place) => {
    // Crops share stage names, so the product must match too. A work row that names a stage
    // missing from its crop's life table throws when the id is read.
    const stageNamed = (name: string) =>
      keptStages.find((stage) => stage.productId === productId && stage.name === name)!
    const { crop, work } = ways[place]!
    return work.map((row) => ({ standardId, stageId: stageNamed(row.周期!).id, ...readOperation(crop, row) }))
  })
  // Nothing refers to the work, so it can all be written anew.
  await db.delete(farmOperations).where(inArray(farmOperations.standardId, idsOf(keptStandards)))
  await db.insert(farmOperations).values(work)

  // Stages go after the work is rewritten, as the old work could still point at a stage that its
  // document has dropped. The condition keeps to catalogue crops, so users' own stages stay.
  await removeOthers(db, stages, keptStages, inArray(stages.productId, idsOf(crops)))
  await removeOthers(db, standards, keptStandards, inArray(standards.productId, idsOf(crops)))
  // Goes before correctCopies, which may lengthen a copy's stage. This step finds unedited copies
  // by their old days and position, and would then miss that stage.
  await correctStages()
  await correctCopies(db)
}

const idsOf = (rows: { id: number }[]) => rows.map(({ id }) => id)

function readDocument(file: string, crops: CropDocument['crop'][]): CropDocument {
  const [kinds, life, work] = readTables(readFileSync(join(folder, file), 'utf8')) as [Row[], Row[], Row[]]
  // The file name has to equal the crop's name: 草莓.md would belong to 草莓.
  return { crop: crops.find(({ name }) => name === basename(file, '.md'))!, kinds, life, work }
}

/**
 * Blocks are parted by blank lines and count as tables only if they begin with a pipe, so prose is
 * skipped. A table needs a blank line between it and any text above.
 */
function readTables(text: string): Row[][] {
  return text
    .split(/\n\s*\n/)
    .filter((block) => block.startsWith('|'))
    .map((block) => {
      // The second line only separates the headings from the rows, so it is left out.
      const [headings, , ...rows] = block.trim().split('\n').map(cellsOf)
      return rows.map((cells) => Object.fromEntries(headings!.map((heading, place) => [heading, cells[place]!])))
    })
}

/**
 * The slice drops what lies outside the outer pipes: "| a | b |" gives "a" and "b". A line without
 * its closing pipe would lose its last cell.
 */
const cellsOf = (line: string) =>
  line
    .split('|')
    .slice(1, -1)
    .map((cell) => cell.trim())

/** Two numbers, "3-5", or one that stands for both. */
function readSpan(text: string): [first: number, last: number] {
  const [first, last = first] = text.split('-').map(Number)
  return [first!, last!]
}

/** Trees and vines are there already: their life goes by the calendar, from the first day of January. */
const followsYear = ({ kinds }: CropDocument) => kinds[0]!.开始 === '跟年历'

/**
 * Stages of 40, 30 and 20 days get the year days 1, 41 and 71 in a crop that follows the calendar,
 * and null in others.
 */
const stagesIn = (document: CropDocument) =>
  document.life.map((row, position, life) => ({
    productId: document.crop.id,
    name: row.周期!,
    days: Number(row.天数),
    position,
    yearDay: followsYear(document) ? life.slice(0, position).reduce((day, { 天数 }) => day + Number(天数), 1) : null,
    ranges: factors.map(({ name: factor }) => {
      const [min, max] = readSpan(row[factor]!)
      return { factor, min, max }
    }),
  }))

/**
 * Work without 只在 goes to every kind, otherwise just to the class named there. 有机 in a 塑料大棚 is
 * stored as 2 and 2; a word missing from its list would give 0.
 */
const standardsIn = ({ crop, kinds, work }: CropDocument) =>
  kinds.map(({ 类别, 环境, 开始 }) => ({
    crop: crop.name as Crop,
    productId: crop.id,
    name: `${crop.name}，${类别}，${环境}`,
    classNumber: standardClasses.indexOf(类别!) + 1,
    environmentNumber: environments.indexOf(环境!) + 1,
    season: 开始!.includes('到') ? 开始! : '',
    work: work.filter(({ 只在 }) => !只在 || 只在 === 类别),
  }))

/** Where work is done with a medicine, 要求 begins with what it is against: "灰霉病：见到灰毛再喷". */
function readRequirement(crop: Crop, { 农事, 投入品, 要求 }: Row): string {
  if (!农事!.startsWith('喷药')) return 要求!
  // Without the full-width colon, the whole text counts as the trouble and the advice is empty.
  const [troubles = '', advice = ''] = 要求!.split('：')
  return describeTreatment(crop, troubles, 投入品!, advice)
}

/**
 * describeOperation gives undefined for a name outside the dictionary, which spreads to nothing,
 * so the category and icon would be absent.
 */
function readOperation(crop: Crop, row: Row) {
  const [startDay, endDay] = readSpan(row.天!)
  return {
    name: row.农事!,
    ...describeOperation(row.农事!)!,
    startDay,
    endDay,
    cycle: Number(row.每隔),
    hours: Number(row.工时),
    machine: row.农机!,
    inputs: row.投入品!,
    months: row.月份 ?? '',
    requirement: readRequirement(crop, row),
    photos: '',
  }
}
