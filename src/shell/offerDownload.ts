import { confirm } from '@/runtime/feedback/dialog'
import { openOutside } from '@/runtime/phone/calls'
import { readLink, writeLink, type QueryValues } from '@/runtime/pages/link'
import type { Link } from '@/runtime/pages/route'
import { $downloadPage } from './settings'

/** Asks people who came by a link whether they want the app, and opens it there on the page that this is about. */
export async function offerDownload(text: string, page: Link, query: QueryValues = {}) {
  if (await confirm({ title: '', text, confirmText: '去下载' }))
    openOutside(`${$downloadPage}#${writeLink(readLink(page, '', query))}`)
}
