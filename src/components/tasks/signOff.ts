import { attachFarmTaskPhotos, signOffFarmTask, type FarmTask } from '@/features/fieldwork/operations'
import { toast, whileLoading } from '@/runtime/feedback/toast'
import { choosePictures } from '@/runtime/phone/pictures'
import { storage } from '@/runtime/phone/storage'
import { fetchResult } from '@/shell/ask'
import { succeeds } from '@/shell/orSayWhy'
import type { PictureNameList } from '@/shell/pictures'
import { uploadimg } from '../upload/uploadimg'

/** Says that a task is done. It stays as it was until the server has answered, and where that wouldn't have it. */
export async function signOff(task: FarmTask): Promise<boolean> {
  const send = () => fetchResult(signOffFarmTask, { taskid: task.taskid })
  const isDone = await succeeds(whileLoading('正在提交', send, { mask: true }), '网络请求失败')
  if (!isDone) return false
  task.task_status = 1
  toast('签做成功', { kind: 'success' })
  return true
}

/** The same with a photo of the finished work. Without the photo nothing is signed off yet. */
export async function signOffWithPhoto(task: FarmTask): Promise<boolean> {
  const photo = await uploadPhoto()
  if (!photo || !(await signOff(task))) return false
  await attach(task, photo, '已签做，照片没有存上，请在任务详情里补拍')
  return true
}

/** Holds the id of the task that received a photo last; it is given no second one. */
const lastPhotographed = 'taskId'

/** Gives finished work its photo later. */
export async function addPhoto(task: FarmTask) {
  if (String(storage.get(lastPhotographed)) === String(task.taskid)) return toast('图片已上传', { kind: 'success' })
  const photo = await uploadPhoto()
  if (photo && (await attach(task, photo, '图片上传失败'))) toast('添加成功', { kind: 'success' })
}

/** Gives the name of a photo that the user takes or picks; none where they don't, or where it didn't get through. */
async function uploadPhoto(): Promise<PictureNameList> {
  const chosen = await choosePictures({ count: 1 })
  if (!chosen.length) return ''
  const name = await whileLoading('正在上传', () => uploadimg(chosen), { mask: true })
  if (!name) toast('图片上传失败', { kind: 'fail' })
  return name
}

async function attach(task: FarmTask, imgSrc: PictureNameList, failure: string): Promise<boolean> {
  const send = () => fetchResult(attachFarmTaskPhotos, { taskId: task.taskid, imgSrc })
  const isThere = await succeeds(whileLoading('正在上传', send, { mask: true }), failure)
  if (isThere) {
    task.comple_pic = imgSrc
    storage.set(lastPhotographed, task.taskid)
  }
  return isThere
}
