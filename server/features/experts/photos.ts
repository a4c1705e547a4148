import { pictureNames } from '../../../src/shell/pictures'
import { isUploadName } from '../../pictures/uploads'
import { Refusal } from '../../refusal'

/** Up to nine photos of a post, as they are stored: only what the user has uploaded. */
export function readPhotos(list: string): string {
  const names = pictureNames(list)
  if (names.length > 9 || !names.every(isUploadName)) throw new Refusal(0, '没有收到照片，请重新上传')
  return names.join(',')
}
