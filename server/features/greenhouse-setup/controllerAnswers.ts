/*
 * Looks up a controller and binds it to a greenhouse. Both answers pass through findDevice first;
 * the binding then opens a transaction, locks the greenhouse and after it the controller, and
 * checks both before it writes.
 */
import { eq } from 'drizzle-orm'
import {
  bindGreenhouseController,
  fetchControllerRegistration,
} from '../../../src/features/greenhouse-setup/operations'
import { answer, answerInSteps, Refusal } from '../../answer'
import { own, shared } from '../../own'
import { lastReport } from '../greenhouse/reports'
import { findDevice } from '../devices/findDevice'
import { registrationOf } from './registration'
import { controllers, greenhouses } from './tables'

export const controllerAnswers = [
  answer(fetchControllerRegistration, (question) =>
    findDevice(question, async () => {
      const registration = await registrationOf(question.db, question.fields.file.replace(/\.json$/, ''))
      if (!registration) throw new Refusal(0, '找不到设备', 404)
      return registration
    }),
  ),

  answerInSteps(bindGreenhouseController, async (question) => {
    const { fields, user, db } = question
    const code = fields.did ?? ''
    await findDevice(question, async () => {
      if (!(await registrationOf(db, code))) throw new Refusal(0, '找不到设备，请核对设备编号')
    })

    return db.transaction(async (transaction) => {
      // The lock makes two bindings to the same greenhouse take turns, so that the check for a
      // present controller still holds at the update.
      const [greenhouse] = await own(transaction, user, greenhouses).list(fields.ghid).for('update')
      if (!greenhouse) throw new Refusal(0, '找不到该大棚')
      const [present] = await own(transaction, user, controllers).list(eq(controllers.greenhouseId, greenhouse.id))
      // The same controller passes, so a repeated request succeeds.
      if (present && present.code !== code) throw new Refusal(0, '这个大棚已经绑定了其他设备')

      // Of two who bind the same controller at once, one waits here and is told that it is taken.
      await shared(transaction).insert(controllers).values({ code }).onConflictDoNothing()
      const isThis = eq(controllers.code, code)
      const [controller] = await shared(transaction).select().from(controllers).where(isThis).for('update')
      const isTheirs = await own(transaction, user, controllers).find(code)
      // A controller in another greenhouse of the same user gets through, and the update below
      // moves it here.
      if (controller!.greenhouseId && !isTheirs) throw new Refusal(0, '设备已被其他人绑定')

      // What it reported elsewhere moves nothing in this greenhouse.
      const values = { greenhouseId: greenhouse.id, heardUntil: lastReport(controller!) }
      // If it is bound here already, heardUntil stays as it was; moving it on would skip reports
      // on which the rules haven't acted yet.
      if (!present) await shared(transaction).update(controllers).set(values).where(isThis)
      return '绑定成功'
    })
  }),
]
