/*
 * Answers the requests about a user's farm work: overview, lists, a single task, signing off and
 * adding photos. The overview and the lists call keepUp before they read, so that they work on a
 * schedule brought up to date. Tasks are reached through own, which ties them to the asking user.
 * A task moves in one direction: it is signed off first, which also settles the reward, and only
 * then takes photos.
 */
import { and, eq, isNull } from 'drizzle-orm'
import {
  attachFarmTaskPhotos,
  getTaskOverview,
  listTodayTasks,
  loadFarmTask,
  signOffFarmTask,
} from '../../../src/features/fieldwork/operations'
import { dateText } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import { handle } from '../../handler'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { countPointsSince } from '../wallet/wallet'
import { countDue, hasEnded, listDueToday, listOverdue, monday, today } from '../plantings/due'
import { keepUp } from '../plantings/keepUp'
import { taskRecord } from '../plantings/taskRecord'
import { rewardFarmWork } from './rewards'
import { farmTasks } from './tables'

const unknownTask = '没有找到这个任务'

/** The work that is to be done, and what users say about it. */
export const handlers = [
  handle(getTaskOverview, async ({ user, db }) => {
    await keepUp(db, user)
    return {
      task_overview: {
        todaytask_num: await countDue(db, user, today(), 1),
        week_task_num: await countDue(db, user, monday(), 7),
        week_get_point: await countPointsSince(db, user, monday().toDate()),
      },
    }
  }),

  handle(listTodayTasks, async ({ user, db }) => {
    await keepUp(db, user)
    return {
      todayTaskInfoList: await listDueToday(db, user),
      overdueTaskInfoList: await listOverdue(db, user),
    }
  }),

  handle(loadFarmTask, async ({ fields, user, db }) => {
    // A task that isn't found is no error here; the reply holds an empty string in its place.
    const task = await own(db, user, farmTasks).find(fields.taskid)
    return { taskInfo: task ? taskRecord(task) : ('' as const) }
  }),

  handle(signOffFarmTask, async ({ fields, user, db }) => {
    const tasks = own(db, user, farmTasks)
    const task = await tasks.get(fields.taskid, unknownTask)
    // Only the days are compared, so a task planned for three this afternoon can be signed off in
    // the morning.
    if (dateText(task.startsAt) > dateText()) throw new Refusal(0, '任务还没有开始')
    // Signed off twice, because the first reply got lost, a task keeps its first time.
    if (!task.signedOffAt && (await hasEnded(db, user, task))) throw new Refusal(0, '这个种植已经结束，不能再签做任务')
    const signedOff = { signedOffAt: new Date() }
    // The condition on signedOffAt makes the database decide: of two requests at once, only the
    // first writes its time, and the other changes no row.
    const changed = await tasks.update(and(eq(farmTasks.id, task.id), isNull(farmTasks.signedOffAt))!, signedOff)
    // A corrected standard may have taken it out of the plan at this moment.
    if (!changed.length) await tasks.get(task.id, unknownTask)
    // Also runs when nothing was changed. The isRewarded flag keeps a task from earning twice.
    await rewardFarmWork(db, user)
    return ''
  }),

  handle(attachFarmTaskPhotos, async ({ fields, user, db }) => {
    const tasks = own(db, user, farmTasks)
    const task = await tasks.get(fields.taskId, unknownTask)
    if (!task.signedOffAt) throw new Refusal(0, '请先签做任务')
    const names = pictureNames(fields.imgSrc)
    // The length is checked separately because every() is true for an empty list.
    if (!names.length || !names.every(isUploadName)) throw new Refusal(0, '没有收到照片，请重新上传')
    // Replaces the earlier photos instead of adding to them.
    await tasks.update(task.id, { photos: fields.imgSrc })
    return ''
  }),
]
