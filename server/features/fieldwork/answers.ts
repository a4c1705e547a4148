import { and, eq } from 'drizzle-orm'
import { attachFarmTaskPhotos, signOffFarmTask } from '../../../src/features/fieldwork/operations'
import { dateText } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import { answer, Refusal, wholeNumber } from '../../answer'
import type { Database } from '../../database'
import { isUploadName } from '../../pictures/uploads'
import { farmTasks } from './tables'

export const answers = [
  answer(signOffFarmTask, async ({ fields, user, db }) => {
    const task = await findTask(db, user, fields.taskid)
    if (dateText(task.startsAt) > dateText()) throw new Refusal(0, '任务还没有开始')
    // Signed off twice, because the first reply got lost, a task keeps its first time.
    if (!task.signedOffAt) await db.update(farmTasks).set({ signedOffAt: new Date() }).where(eq(farmTasks.id, task.id))
    return ''
  }),

  answer(attachFarmTaskPhotos, async ({ fields, user, db }) => {
    const task = await findTask(db, user, fields.taskId)
    if (!task.signedOffAt) throw new Refusal(0, '请先签做任务')
    const names = pictureNames(fields.imgSrc)
    if (!names.length || !names.every(isUploadName)) throw new Refusal(0, '没有收到照片，请重新上传')
    await db.update(farmTasks).set({ photos: fields.imgSrc }).where(eq(farmTasks.id, task.id))
    return ''
  }),
]

async function findTask(db: Database, user: number, id: string) {
  const isTheirs = and(eq(farmTasks.id, wholeNumber(id)), eq(farmTasks.userId, user))
  const [task] = await db.select().from(farmTasks).where(isTheirs)
  if (!task) throw new Refusal(0, '没有找到这个任务')
  return task
}
