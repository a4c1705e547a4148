import { attachFarmTaskPhotos, signOffFarmTask, type FarmTask } from '@/features/fieldwork/operations'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { choosePictures } from '@/runtime/phone/pictures'
import { storage } from '@/runtime/phone/storage'
import { ask, fetchResult } from '@/shell/ask'
import { succeeds } from '@/shell/orSayWhy'
import type { PictureNameList } from '@/shell/pictures'
import { uploadimg } from '../upload/uploadimg'

/** Tells the server that a task is done. False when the server wouldn't have it, which the user then knows. */
export const reportDone = ({ taskid }: FarmTask) => succeeds(fetchResult(signOffFarmTask, { taskid }), '网络请求失败')

/** The same from a list, where the task stays as it was until the server has answered. */
export async function signOff(task: FarmTask): Promise<boolean> {
  const isDone = await whileLoading('正在上传', () => reportDone(task), { mask: true })
  if (isDone) task.task_status = 1
  return isDone
}

/** Holds the id of the task that received a photo last; it is given no second one. */
const lastPhotographed = 'taskId'

/** Adds a photo of the finished work to a task. False when that failed and is worth another try. */
export async function addPhoto(task: FarmTask): Promise<boolean> {
  if (String(storage.get(lastPhotographed)) === String(task.taskid)) {
    toast('图片已上传', { kind: 'success' })
    return true
  }
  const chosen = await choosePictures({ count: 1 })
  if (!chosen.length) return true

  const names = await whileLoading('正在上传', () => attach(task, chosen), { mask: true })
  if (!names) {
    toast('图片上传失败', { kind: 'fail' })
    return false
  }
  task.comple_pic = names
  storage.set(lastPhotographed, task.taskid)
  toast('添加成功', { kind: 'success' })
  return true
}

/** Gives the names under which the task now has its photos; none when they did not get there. */
async function attach(task: FarmTask, photos: File[]): Promise<PictureNameList> {
  const imgSrc = await uploadimg(photos)
  if (!imgSrc) return ''
  const reply = await ask(attachFarmTaskPhotos, { taskId: task.taskid, imgSrc }).catch(() => undefined)
  return reply?.data.code === 1 ? imgSrc : ''
}
