import { confirm } from '@/runtime/feedback/dialog'
import { openOutside } from '@/runtime/phone/calls'
import { $downloadPage } from './settings'

/** Asks people who came by a link whether they want the app, and takes them to where they get it. */
export async function offerDownload(text: string) {
  if (await confirm({ title: '', text, confirmText: '去下载' })) openOutside($downloadPage)
}
