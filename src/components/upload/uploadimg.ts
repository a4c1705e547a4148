import { ask } from '@/shell/ask'
import type { PictureNameList } from '@/shell/pictures'
import { uploadImage } from './operations'

/** What becomes of the names so far when another picture has arrived. */
type Collect = (names: PictureNameList, name: string) => PictureNameList

export const joinAll: Collect = (names, name) => (names ? `${names},${name}` : name)
export const keepFirst: Collect = (names, name) => names || name
export const keepLast: Collect = (_, name) => name

/** Sends pictures one after another and gives the names of those that arrived; one that fails stops nothing. */
export async function uploadimg(pictures: File[], collect = joinAll, onFailure?: () => void): Promise<PictureNameList> {
  let names = ''
  for (const picture of pictures) {
    const name = await nameOnceStored(picture)
    if (name) names = collect(names, name)
    else onFailure?.()
  }
  return names
}

async function nameOnceStored(file: File): Promise<string | undefined> {
  try {
    const { data } = await ask(uploadImage, { file })
    return (data.result || undefined)?.result
  } catch (error) {
    console.warn('图片上传失败', file.name, error)
    return undefined
  }
}
