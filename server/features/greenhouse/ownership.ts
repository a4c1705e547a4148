import { eq, type SQL } from 'drizzle-orm'
import type { GreenhouseRecord } from '../../../src/features/greenhouse/operations'
import { wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { controllers, greenhouses } from './tables'
import type { Controller } from './reports'

type Greenhouse = typeof greenhouses.$inferSelect

/** A user's greenhouses, each with its controller if it has one. */
export const ownGreenhouses = (db: Database, user: number, which?: SQL) =>
  own(db, user, greenhouses)
    .select({ greenhouse: greenhouses, controller: controllers }, which)
    .leftJoin(controllers, eq(controllers.greenhouseId, greenhouses.id))
    .orderBy(greenhouses.id)

/** Another user's greenhouse is refused just like one that doesn't exist. */
export async function ownGreenhouse(db: Database, user: number, id: string) {
  const [found] = await ownGreenhouses(db, user, eq(greenhouses.id, wholeNumber(id)))
  if (!found) throw new Refusal(0, '找不到该大棚')
  return found
}

/** Where a request names the greenhouse as well, the controller must still stand there. */
export async function ownController(
  db: Database,
  user: number,
  code: string,
  greenhouse?: string,
): Promise<Controller> {
  const [found] = await ownGreenhouses(db, user, eq(controllers.code, code))
  const isElsewhere = greenhouse !== undefined && greenhouse !== String(found?.greenhouse.id)
  if (!found?.controller || isElsewhere) throw new Refusal(0, '找不到该设备')
  return found.controller
}

export const recordOf = ({ id, name, picture, isAutomatic }: Greenhouse): GreenhouseRecord => ({
  id,
  gh_name: name,
  gh_img: picture,
  gh_is_auto: isAutomatic ? 1 : 0,
})
