import type { Database } from '../../database'
import { allEntries } from './library'
import { readLabel, type Medicine } from './medicines'
import { knowledgeEntries, knowledgeMedicines, knowledgePlans } from './tables'

export const table = knowledgeEntries

export async function fill(db: Database) {
  const entries = allEntries().map((entry, place) => ({ ...entry, id: 101 + place }))
  await db.insert(knowledgeEntries).values(entries)
  await db
    .insert(knowledgeMedicines)
    .values(
      entries.flatMap(({ id: entryId, medicines = {} }) =>
        Object.entries(medicines).map(([name, dosage]) => ({ entryId, ...readLabel(name as Medicine), dosage })),
      ),
    )
  await db
    .insert(knowledgePlans)
    .values(
      entries.flatMap(({ id: entryId, plans = {} }) =>
        Object.entries(plans).flatMap(([mode, details]) => details.map((detail) => ({ entryId, mode, detail }))),
      ),
    )
}
