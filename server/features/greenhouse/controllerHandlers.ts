/*
 * Finds a controller by its code and binds it to one of the user's greenhouses. Both handlers use
 * findBindable, which refuses unknown codes and controllers that another user holds. The binding
 * checks the holder again inside its transaction, under locks on the greenhouse and then the
 * controller, because someone else may have bound it since the lookup.
 */
import { eq, getTableColumns } from 'drizzle-orm'
import { deviceCode } from '../../../src/features/devices/deviceCode'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
  type ControllerRegistration,
} from '../../../src/features/greenhouse/binding/operations'
import { handle, handleInSteps, type OperationRequest } from '../../handler'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own, shared } from '../../own'
import { lastReport } from './reports'
import { findDevice } from '../devices/findDevice'
import { registrationOf } from './registration'
import { controllers, greenhouses } from './tables'

export const controllerHandlers = [
  handle(fetchControllerRegistration, (request) => findBindable(request, request.fields.file.replace(/\.json$/, ''))),

  handleInSteps(bindGreenhouseController, async (request) => {
    const { fields, user, db } = request
    // From here on the code is the one in the record, not the one typed, so that comparisons and
    // the insert use a single spelling.
    const { did: code } = await findBindable(request, fields.did)

    return db.transaction(async (transaction) => {
      const [greenhouse] = await own(transaction, user, greenhouses).list(fields.ghid).for('update')
      if (!greenhouse) throw new Refusal(0, '找不到该大棚')
      const present = await own(transaction, user, controllers).find(eq(controllers.greenhouseId, greenhouse.id))
      // Repeating a binding that exists passes this check and succeeds.
      if (present && present.code !== code) throw new Refusal(0, '这个大棚已经绑定了其他设备')

      // Of two who bind the same controller at once, one waits here and is told that it is taken.
      await shared(transaction).insert(controllers).values({ code }).onConflictDoNothing()
      const whereThis = eq(controllers.code, code)
      const [controller] = await shared(transaction).select().from(controllers).where(whereThis).for('update')
      const place = await placeOf(transaction, user, code)
      // A controller isn't moved between the user's own greenhouses; the refusal names the one
      // that holds it.
      if (place && place.id !== greenhouse.id) throw new Refusal(0, `这台设备已在「${place.name}」`)

      // What it reported elsewhere moves nothing in this greenhouse.
      const values = { greenhouseId: greenhouse.id, heardUntil: lastReport(controller!) }
      // For a controller that is here already, heardUntil stays, so that no report is skipped on
      // which the rules have yet to act.
      if (!place) await shared(transaction).update(controllers).set(values).where(whereThis)
      await own(transaction, user, greenhouses).update(greenhouse.id, { awaitedController: null })
      return '绑定成功'
    })
  }),
]

/** A controller that is free, or that the user has bound already: then the record names its greenhouse. */
const findBindable = (request: Pick<OperationRequest<object, boolean>, 'user' | 'client' | 'db'>, typed: string) =>
  findDevice(request, '青庐大棚控制器', deviceCode(typed), async (): Promise<ControllerRegistration> => {
    const code = deviceCode(typed)
    const registration = await registrationOf(request.db, code)
    if (!registration) throw new Refusal(0, '无法绑定设备,请检查设备是否通电,或者稍后重试', 404)
    const { db, user } = request
    const place = await placeOf(db, user, code)
    if (place) return { ...registration, ghid: place.id, gh_name: place.name }
    // If one of the user's greenhouses awaits this code, the record carries its details along.
    // Without a user nothing is searched.
    const waiting = user && (await own(db, user, greenhouses).find(eq(greenhouses.awaitedController, code)))
    if (!waiting) return registration
    const { id, name, crop, address } = waiting
    return { ...registration, waiting: { id, name, crop, address } }
  })

/**
 * Gives the greenhouse that holds the controller, or undefined when it is free. There is at most
 * one, since the code is the primary key.
 */
async function placeOf(db: Database, user: number | null, code: string) {
  const [place] = await shared(db)
    .select(getTableColumns(greenhouses))
    .from(greenhouses)
    .innerJoin(controllers, eq(controllers.greenhouseId, greenhouses.id))
    .where(eq(controllers.code, code))
  // With no user signed in, any bound controller is refused, as no owner's id equals null.
  if (place && place.userId !== user) throw new Refusal(0, '设备已被其他人绑定')
  return place
}
