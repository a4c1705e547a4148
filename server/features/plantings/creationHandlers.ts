/*
 * Answers the requests of the form for a new planting: the batch number to propose, the plots and
 * crops to choose from, and the planting itself. Creation keeps a fixed order: first the limits or
 * the removal of an earlier planting, then the reading of the fields, then the insert, whose id
 * goes into form.added. When the same form comes again with corrections, this id decides that the
 * planting is replaced and not added.
 */
import { and, count, eq, isNull } from 'drizzle-orm'
import {
  createPlanting,
  loadBatchSequence,
  loadWizardPlotsAndCommonCrops,
} from '../../../src/features/plantings/creation/operations'
import { earliestStart } from '../../../src/features/plantings/creation/earliestStart'
import { handle } from '../../handler'
import { amount, calendarDay, limited, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { own } from '../../own'
import { farmTasks } from '../fieldwork/tables'
import { countAttempt } from '../../rateLimit'
import { nextBatch } from './batches'
import { listCommonCrops } from './commonCrops'
import { createPlanting as plant } from './createPlanting'
import { today } from './due'
import { plotsOf } from './plots'
import { productTypeOf, scheduleOf } from './schedule'
import { plantings, plantingStages } from './tables'

/** The way to a new planting. */
export const creationHandlers = [
  handle(loadBatchSequence, ({ fields, user, db }) => (user ? nextBatch(db, user, wholeNumber(fields.pid)) : 1)),

  handle(loadWizardPlotsAndCommonCrops, async ({ user, db }) => {
    const land = await plotsOf(db, user)
    const crops = await listCommonCrops(db, user)
    // Each empty list becomes null by itself, so a user with plots but no common crops gets the
    // plots and one null.
    return {
      massiflist: land.length ? land : null,
      commonUseList: crops.length ? crops : null,
    }
  }),

  handle(createPlanting, async ({ fields, user, client, form, db }) => {
    // A corrected form passes by demandRoom, for it replaces a planting and adds none. The removal
    // has to come before plant, which is given the same id.
    if (form.added) await takeBack(db, user, form.added)
    else await demandRoom(db, user, client)
    const planting = await plant(db, {
      id: form.added,
      userId: user,
      plotId: wholeNumber(fields.massif_id),
      standardId: wholeNumber(fields.plant_standard_id),
      plantedArea: readArea(fields.plant_count),
      startsOn: readStart(fields.start_date),
      enteredAt: today().toDate(),
      batchName: limited(fields.batch_name, 32),
    })
    // With all its tasks, it is more than the form could add by itself.
    form.added = planting.id
    return {
      success: true as const,
      plant_id: planting.id,
      product_id: planting.productId,
      product_type: productTypeOf(planting),
    }
  }),
]

/** Far more than the largest farm has: lists count the tasks of all that grows while everybody else waits. */
const most = { tasks: 30_000, plantingsInADay: 100 }

async function demandRoom(db: Database, user: number, client: string) {
  await countAttempt(db, { name: `plantings of ${client}`, most: most.plantingsInADay, minutes: 24 * 60 })
  const whereGrowing = and(isNull(plantings.finishedAt), isNull(plantings.deletedAt))
  // Signed-off work counts as well, since the condition doesn't ask for signedOffAt. The inner
  // joins leave out tasks without a stage.
  const [growing] = await own(db, user, farmTasks)
    .select({ tasks: count() }, whereGrowing)
    .innerJoin(plantingStages, eq(plantingStages.id, farmTasks.stageId))
    .innerJoin(plantings, eq(plantings.id, plantingStages.plantingId))
  // At 29,999 tasks one more planting is still accepted, however many tasks it brings, so the sum
  // can pass the limit.
  if (growing!.tasks >= most.tasks) throw new Refusal(0, '正在种植的批次太多，请先结束已经采收的')
}

/**
 * The reply to the first request got lost and the user has corrected the form: the new planting replaces the first one
 * and takes over its id.
 */
async function takeBack(db: Database, user: number, id: number) {
  const old = await own(db, user, plantings).find(id)
  if (!old) return
  const { finish_task_num } = await scheduleOf(db, old)
  if (finish_task_num) throw new Refusal(0, '这次种植之前已经创建，并且有了农事记录，不能再修改')
  if (old.finishedAt || old.deletedAt) throw new Refusal(0, '这次种植之前已经创建，并且已经结束或删除，不能再修改')
  await own(db, user, plantings).remove(id)
}

function readStart(text: string): string {
  const day = calendarDay(text)
  const earliest = earliestStart()
  // Both days are compared as text, which gives the order of dates as long as both are written
  // year first and with leading zeros, like 2027-01-02. The earliest day itself is accepted.
  if (day < earliest) throw new Refusal(0, `种植时间最早可以选${earliest}，请返回修改`)
  return day
}

const readArea = (text: string) =>
  amount(text, { from: 0.001, below: 100_000, refusal: new Refusal(0, '种植面积有误') })
