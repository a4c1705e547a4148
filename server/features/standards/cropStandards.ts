import { readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { factors } from '../../../src/features/standards/factors'
import type { Database } from '../../database'
import { findCropNamed } from './crops'
import { describeOperation, environments, standardClasses } from './dictionaries'
import { farmOperations, type products, stageRanges, stages, standards } from './tables'

const folder = join(import.meta.dirname, 'cropDocuments')

type Crop = typeof products.$inferSelect

/** A row of a table, each cell under its column's heading. */
type Row = Record<string, string>

/** Standards for everybody. Each crop has a document that reads well to those who know the crop. */
export async function fillStandards(db: Database) {
  let id = 101
  for (const file of readdirSync(folder).sort()) {
    const crop = await findCropNamed(db, basename(file, '.md'))
    const [kinds, life, work] = readTables(readFileSync(join(folder, file), 'utf8')) as [Row[], Row[], Row[]]
    const stageIds = await insertStages(db, crop.id, life)
    for (const { 类别, 环境 } of kinds) {
      const standard = await insertStandard(db, id++, crop, 类别!, 环境!)
      const rows = work.filter(({ 只在 }) => !只在 || 只在 === 类别)
      await db.insert(farmOperations).values(rows.map((row) => readOperation(row, standard, stageIds)))
    }
  }
}

function readTables(text: string): Row[][] {
  return text
    .split(/\n\s*\n/)
    .filter((block) => block.startsWith('|'))
    .map((block) => {
      const [headings, , ...rows] = block.trim().split('\n').map(cellsOf)
      return rows.map((cells) => Object.fromEntries(headings!.map((heading, place) => [heading, cells[place]!])))
    })
}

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

async function insertStages(db: Database, productId: number, rows: Row[]) {
  const inserted = await db
    .insert(stages)
    .values(rows.map(({ 周期, 天数 }, position) => ({ productId, name: 周期!, days: Number(天数), position })))
    .returning()
  const ranges = inserted.flatMap(({ id: stageId }, place) =>
    factors.map(({ name: factor }) => {
      const [min, max] = readSpan(rows[place]![factor]!)
      return { stageId, factor, min, max }
    }),
  )
  await db.insert(stageRanges).values(ranges)
  return new Map(inserted.map(({ id, name }) => [name, id]))
}

async function insertStandard(db: Database, id: number, crop: Crop, kind: string, environment: string) {
  await db.insert(standards).values({
    id,
    productId: crop.id,
    name: `${crop.name}，${kind}，${environment}`,
    classNumber: standardClasses.indexOf(kind) + 1,
    environmentNumber: environments.indexOf(environment) + 1,
  })
  return id
}

function readOperation(row: Row, standardId: number, stageIds: Map<string, number>) {
  const [startDay, endDay] = readSpan(row.天!)
  return {
    standardId,
    stageId: stageIds.get(row.周期!)!,
    name: row.农事!,
    ...describeOperation(row.农事!)!,
    startDay,
    endDay,
    cycle: Number(row.每隔),
    hours: Number(row.工时),
    machine: row.农机!,
    inputs: row.投入品!,
    requirement: row.要求!,
    photos: describeOperation(row.农事!)!.icon,
  }
}
