import { openPage } from '@/runtime/pages/stack'

/** Opens the page that says what a photo shows. */
export const openRecognition = (photo: File) =>
  openPage('/pages/photoIndex/identify/identify', { uploadImSrc: URL.createObjectURL(photo) })
