import { and, eq, inArray, isNotNull, isNull, ne, sql, type SQL } from 'drizzle-orm'
import { alias } from 'drizzle-orm/pg-core'
import type { Database } from '../../database'
import { own } from '../../own'
import { products, farmOperations, stageRanges, stages, standards } from './tables'

const originals = alias(standards, 'originals')

/** A digest of the work that a standard asks for. A copy's equals its original's until the user edits the copy. */
export const workDigest: SQL<string> = sql`(
  SELECT md5(coalesce(string_agg(entry, E'\n' ORDER BY entry), ''))
  FROM (
    SELECT concat_ws('|', coalesce(stage.ref_id, stage.id), work.category, work.name, work.start_day, work.end_day,
      work.cycle, work.hours, work.machine, work.inputs, work.months, work.requirement, work.photos) AS entry
    FROM farm_operations work JOIN stages stage ON stage.id = work.stage_id
    WHERE work.standard_id = "standards"."id"
  ) entries)`

const whereCatalogue = (db: Database) =>
  inArray(standards.productId, db.select({ id: products.id }).from(products).where(isNull(products.ownerId)))

/** Copies from before versions were noted: what the catalogue said until now is what they were made of. */
export async function noteVersions(db: Database) {
  const whereMissing = eq(standards.version, '')
  await db
    .update(standards)
    .set({ version: workDigest })
    .where(and(whereCatalogue(db), whereMissing))
  await db
    .update(standards)
    .set({ version: sql`${originals.version}` })
    .from(originals)
    .where(and(eq(originals.id, standards.refId), whereMissing))
}

/** Hands on what was corrected in the catalogue's standards to the copies that no user has edited. */
export async function correctCopies(db: Database) {
  await db.update(standards).set({ version: workDigest }).where(whereCatalogue(db))
  const unedited = await db
    .select({ id: standards.id })
    .from(standards)
    .innerJoin(originals, eq(originals.id, standards.refId))
    .where(and(ne(standards.version, originals.version), eq(standards.version, workDigest)))
  const atOnce = 5000
  for (let done = 0; done < unedited.length; done += atOnce) {
    const copies = unedited.slice(done, done + atOnce).map(({ id }) => id)
    await db.delete(farmOperations).where(inArray(farmOperations.standardId, copies))
    await copyWork(db, copies)
  }
}

/**
 * Gives copies the work of their originals, but for that of stages which the user has deleted. A stage that they have
 * made too short gets its usual length again: planting must not begin before the beds are made.
 */
export async function copyWork(db: Database, copies: number[]) {
  const whereCopies = inArray(standards.id, copies)
  await db.execute(sql`
    INSERT INTO farm_operations (standard_id, stage_id, category, name, icon, start_day, end_day, cycle, hours, machine,
      inputs, months, requirement, photos)
    SELECT standards.id, stages.id, work.category, work.name, work.icon, work.start_day, work.end_day, work.cycle,
      work.hours, work.machine, work.inputs, work.months, work.requirement, work.photos
    FROM standards
    JOIN farm_operations work ON work.standard_id = standards.ref_id
    JOIN stages ON stages.product_id = standards.product_id AND stages.ref_id = work.stage_id
    WHERE ${whereCopies}
    ORDER BY standards.id, work.id`)
  await db.execute(sql`
    UPDATE stages SET days = greatest(original.days, needed.days)
    FROM stages original, (
      SELECT stage_id, max(greatest(start_day, end_day)) AS days
      FROM farm_operations JOIN standards ON standards.id = standard_id WHERE ${whereCopies} GROUP BY stage_id
    ) needed
    WHERE stages.id = needed.stage_id AND original.id = stages.ref_id AND stages.days < needed.days`)
  await db
    .update(standards)
    .set({ version: sql`${originals.version}` })
    .from(originals)
    .where(and(whereCopies, eq(originals.id, standards.refId)))
}

/** The user has changed the work of a standard, and read there that its original was corrected. */
export const noteEdit = (db: Database, user: number, standardId: number) =>
  own(db, user, standards).update(and(eq(standards.id, standardId), isNotNull(standards.refId))!, {
    version: sql`(SELECT original.version FROM standards original WHERE original.id = ${standards.refId})`,
  })

/** Notes how long the catalogue's stages are and what crops want in them, and gives what hands on their corrections. */
export async function watchStages(db: Database) {
  const whereOriginal = and(isNull(products.ownerId), eq(products.id, stages.productId))
  const readStages = () => db.select({ stage: stages }).from(stages).innerJoin(products, whereOriginal)
  const readRanges = () =>
    db
      .select({ range: stageRanges })
      .from(stageRanges)
      .innerJoin(stages, eq(stages.id, stageRanges.stageId))
      .innerJoin(products, whereOriginal)
  const oldStages = await readStages()
  const oldRanges = await readRanges()

  return async () => {
    const newStages = new Map((await readStages()).map(({ stage }) => [stage.id, stage]))
    for (const { stage: old } of oldStages) {
      const { days, position } = newStages.get(old.id) ?? old
      if (days === old.days && position === old.position) continue
      const whereUnedited = and(eq(stages.refId, old.id), eq(stages.days, old.days), eq(stages.position, old.position))
      await db.update(stages).set({ days, position }).where(whereUnedited)
    }
    const newRanges = new Map((await readRanges()).map(({ range }) => [range.id, range]))
    for (const { range: old } of oldRanges) {
      const { min, max } = newRanges.get(old.id) ?? old
      if (min === old.min && max === old.max) continue
      const copies = db.select({ id: stages.id }).from(stages).where(eq(stages.refId, old.stageId))
      const { stageId, factor } = stageRanges
      const whereUnedited = and(
        inArray(stageId, copies),
        eq(factor, old.factor),
        eq(stageRanges.min, old.min),
        eq(stageRanges.max, old.max),
      )
      await db.update(stageRanges).set({ min, max }).where(whereUnedited)
    }
  }
}
