import { fetchResult } from '@/shell/ask'
import type { PictureNameList } from '@/shell/pictures'
import { uploadImage } from './operations'

/** Sends pictures one after another and gives the names of those that arrived; one that fails stops nothing. */
export async function uploadimg(pictures: File[]): Promise<PictureNameList> {
  const names: string[] = []
  for (const picture of pictures) names.push(await nameOnceStored(picture))
  return names.filter(Boolean).join(',')
}

async function nameOnceStored(file: File): Promise<string> {
  try {
    return (await fetchResult(uploadImage, { file }))?.result ?? ''
  } catch (error) {
    console.warn('图片上传失败', file.name, error)
    return ''
  }
}
