import { attachFarmTaskPhotos, signOffFarmTask } from '../../../src/features/fieldwork/operations'
import { dateText } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import { answer, Refusal } from '../../answer'
import { own } from '../../own'
import { isUploadName } from '../../pictures/uploads'
import { farmTasks } from './tables'

const unknownTask = '没有找到这个任务'

export const answers = [
  answer(signOffFarmTask, async ({ fields, user, db }) => {
    const tasks = own(db, user, farmTasks)
    const task = await tasks.get(fields.taskid, unknownTask)
    if (dateText(task.startsAt) > dateText()) throw new Refusal(0, '任务还没有开始')
    // Signed off twice, because the first reply got lost, a task keeps its first time.
    if (!task.signedOffAt) await tasks.update(task.id, { signedOffAt: new Date() })
    return ''
  }),

  answer(attachFarmTaskPhotos, async ({ fields, user, db }) => {
    const tasks = own(db, user, farmTasks)
    const task = await tasks.get(fields.taskId, unknownTask)
    if (!task.signedOffAt) throw new Refusal(0, '请先签做任务')
    const names = pictureNames(fields.imgSrc)
    if (!names.length || !names.every(isUploadName)) throw new Refusal(0, '没有收到照片，请重新上传')
    await tasks.update(task.id, { photos: fields.imgSrc })
    return ''
  }),
]
