/*
 * Turns rows of standards, stages and farm operations into the records that the app reads.
 * standardRecord assembles a standard's own fields and leaves its stages to readLife, which
 * fetches the product's stages, then the standard's work, and joins the two in memory by stage id.
 * With a product alone, readLife gives the same stages with empty work lists.
 */
import { eq } from 'drizzle-orm'
import type {
  ListedOperation,
  PersonalStandard,
  PlantingStandard,
  StandardStage,
} from '../../../src/features/standards/operations'
import type { Database } from '../../database'
import { environments, standardClasses } from './dictionaries'
import { monthsText } from './months'
import { stagesOf } from './stages'
import { farmOperations, standards } from './tables'

type Standard = typeof standards.$inferSelect

/** The app expects an empty text where a list inside a record has nothing. */
export const orEmpty = <Entry>(list: Entry[]): Entry[] | '' => (list.length ? list : '')

/**
 * Numbers count from 1, so 1 reads the first entry; 0 or a number past the end gives an empty
 * text.
 */
export const classOf = ({ classNumber }: Standard) => standardClasses[classNumber - 1] ?? ''
export const environmentOf = ({ environmentNumber }: Standard) => environments[environmentNumber - 1] ?? ''

export const personalStandardRecord = (standard: Standard): PersonalStandard => ({
  sid: standard.id,
  sname: standard.name,
  stype: classOf(standard),
  setype: environmentOf(standard),
})

/** A product's life, and what a standard asks for in each of its stages; without a standard, nothing. */
export async function readLife(db: Database, productId: number, standardId?: number): Promise<StandardStage[]> {
  const life = await stagesOf(db, productId)
  const { startDay, id } = farmOperations
  const work = standardId
    ? await db.select().from(farmOperations).where(eq(farmOperations.standardId, standardId)).orderBy(startDay, id)
    : []
  // The filter keeps the query's order, so a stage's work stays sorted by first day, then by id.
  return life.map(({ id, name, days }) => ({
    lid: id,
    lname: name,
    day: days,
    recordList: work.filter(({ stageId }) => stageId === id).map(listedOperation),
  }))
}

const listedOperation = ({
  id,
  icon,
  name,
  months,
  requirement,
  startDay,
}: typeof farmOperations.$inferSelect): ListedOperation => ({
  rid: id,
  img: icon,
  opion: name,
  ask: months ? `${monthsText(months)}：${requirement}` : requirement,
  start: startDay,
})

export async function standardRecord(db: Database, standard: Standard): Promise<PlantingStandard> {
  const { refId } = standard
  // Without a refId, or when its row isn't found, the standard stands in for its own original: the
  // season is then its own, and is_behind is false because a version is compared with itself.
  const [original = standard] = refId ? await db.select().from(standards).where(eq(standards.id, refId)) : []
  return {
    sname: standard.name,
    stype: classOf(standard),
    stypeid: standard.classNumber,
    setype: environmentOf(standard),
    setypeid: standard.environmentNumber,
    // A copy is grown in the season of what it copies.
    season: original.season,
    is_behind: standard.version !== original.version,
    lifeList: await readLife(db, standard.productId, standard.id),
  }
}
