/*
 * Adds, shows, changes and deletes the farm work in a user's own standards. readOperation turns
 * form fields into checked columns, and asFields goes the other way, both to show an operation and
 * to supply stored values under an update. Each write is followed by noteEdit for the standard
 * concerned. A field that fails its check throws a Refusal before the work is written.
 */
import { and, eq, ne } from 'drizzle-orm'
import {
  addFarmOperation,
  deleteFarmOperation,
  loadFarmOperation,
  updateFarmOperation,
} from '../../../src/features/standards/editing/operations'
import { pictureNames } from '../../../src/shell/pictures'
import { handle, type Received } from '../../handler'
import { overStored, wholeNumber } from '../../fields'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { noteEdit } from './corrections'
import { describeOperation, operationNames } from './dictionaries'
import { limit, readNumber } from './fields'
import { notFound } from './notFound'
import { farmOperations, stages, standards } from './tables'

/** Far more than any crop asks for; a planting's schedule is made from them while everybody else waits. */
const mostOperations = 100

/** Room for a copied text with its dose and waiting time, and for what the user adds to it. */
const longestRequirement = 200

/** What a user's own standard asks for in a stage. */
export const farmWorkHandlers = [
  handle(addFarmOperation, async ({ fields, user, form, db }) => {
    const standard = await own(db, user, standards).get(fields.standardid, notFound.standard)
    // The stage has to belong to the same crop as the standard, not merely to the same user.
    const whereStage = and(eq(stages.id, wholeNumber(fields.lifeid)), eq(stages.productId, standard.productId))
    const stage = await own(db, user, stages).get(whereStage, notFound.stage)
    const work = readOperation(fields, stage)
    // The row that this form already added isn't counted against itself. With 99 others the new
    // work fits, with 100 it is refused.
    const whereOther = and(eq(farmOperations.standardId, standard.id), ne(farmOperations.id, form.added ?? 0))
    if ((await own(db, user, farmOperations).count(whereOther)) >= mostOperations) {
      throw new Refusal(0, `一个标准最多${mostOperations}项农事`)
    }
    const added = await form.add(farmOperations, { ...work, standardId: standard.id, stageId: stage.id })
    await noteEdit(db, user, standard.id)
    return added.id
  }),

  handle(loadFarmOperation, async ({ fields, user, db }) => {
    return asFields(await own(db, user, farmOperations).get(fields.rid, notFound.work))
  }),

  handle(updateFarmOperation, async ({ fields, user, db }) => {
    // The row is locked because the update mixes its stored values with the sent ones. Otherwise
    // two edits at once could both start from the same old values, and the later would undo the
    // earlier.
    const [stored] = await own(db, user, farmOperations).list(fields.rid).for('update')
    if (!stored) throw new Refusal(0, notFound.work)
    const stage = await own(db, user, stages).get(stored.stageId, notFound.stage)
    // An operation is shown with START and END but sent back with start and end, so the stored
    // days are renamed to line up with the sent fields.
    const { START: start, END: end, ...others } = asFields(stored)
    // The stored and sent values are checked as one: if work runs from day 5 to 12 and only a
    // start of 14 arrives, it is refused for ending before it starts.
    const work = readOperation(overStored({ ...others, start, end }, fields), stage)
    await own(db, user, farmOperations).update(stored.id, work)
    await noteEdit(db, user, stored.standardId)
    return ''
  }),

  handle(deleteFarmOperation, async ({ fields, user, db }) => {
    // Deleting returns the row, which is still needed to learn which standard was edited.
    const [removed] = await own(db, user, farmOperations).remove(fields.rid, notFound.work)
    await noteEdit(db, user, removed!.standardId)
    return ''
  }),
]

/**
 * Only uploaded photos are passed on. readOperation refuses other names, so a stored icon left in
 * here would make an update fail that never touched the photos.
 */
const asFields = (operation: typeof farmOperations.$inferSelect) => ({
  type: operation.category,
  opion: operation.name,
  cycle: operation.cycle,
  START: operation.startDay,
  END: operation.endDay,
  hours: operation.hours,
  thumb: pictureNames(operation.photos).filter(isUploadName).join(','),
  machine: operation.machine,
  trp: operation.inputs,
  ask: operation.requirement,
})

type ReceivedOperation = Received<
  Record<'type' | 'opion' | 'start' | 'end' | 'cycle' | 'hours' | 'machine' | 'trp' | 'ask' | 'thumb', string>
>

/**
 * Stops at the first field that fails, with a message of its own. In a stage of 30 days, work from
 * 1 to 30 passes, while 0 to 5, 12 to 10 and 20 to 31 are each refused.
 */
function readOperation(fields: ReceivedOperation, stage: typeof stages.$inferSelect) {
  const described = describeOperation(fields.opion)
  if (!described) throw new Refusal(0, '请从列表中选择农事操作')
  const photos = pictureNames(fields.thumb)
  if (!photos.every(isUploadName)) throw new Refusal(0, '图片有误，请重新上传')
  const [startDay, endDay] = [readNumber(fields.start, '开始天数'), readNumber(fields.end, '结束天数')]
  if (startDay < 1) throw new Refusal(0, '开始天数从第1天算起')
  if (endDay < startDay) throw new Refusal(0, '结束天数不能早于开始天数')
  if (endDay > stage.days) throw new Refusal(0, `${stage.name}只有${stage.days}天`)
  // An unknown type falls back to the operation's own category, and blank machine and inputs
  // become 无. Without photos the column stays empty.
  return {
    name: fields.opion,
    icon: described.icon,
    category: fields.type in operationNames ? fields.type : described.category,
    startDay,
    endDay,
    cycle: readNumber(fields.cycle, '农事周期'),
    hours: readNumber(fields.hours, '操作工时', false),
    machine: limit(fields.machine.trim(), '农机', 50) || '无',
    inputs: limit(fields.trp.trim(), '投入品', 50) || '无',
    requirement: limit(fields.ask, '农事要求', longestRequirement),
    photos: photos.join(','),
  }
}
