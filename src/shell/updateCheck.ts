import { confirm, openWaitingDialog } from '@/runtime/feedback/dialog'
import { toast } from '@/runtime/feedback/toast'
import { openOutside } from '@/runtime/phone/calls'
import { saveFile } from '@/runtime/phone/files'
import { download } from '@/runtime/phone/http'
import { ask } from './ask'
import { checkAppUpdate, type AppUpdate } from './operations'
import { $app_version } from './settings'

/**
 * Offers a newer package of the app, if there is one. A declined offer comes again at the next launch. A browser installs
 * no package, so none is compulsory, whatever `force` says.
 */
export async function checkForUpdate() {
  const answer = await ask(checkAppUpdate, { version: $app_version }).catch(() => undefined)
  console.log('更新检查', answer?.data, $app_version)
  const update = answer?.data.code === 1 && answer.data.result ? answer.data.result.list?.[0] : undefined
  if (!update) return
  if (!(await confirm({ title: '更新提示', text: update.note, isOfApp: true }))) return
  const { origin, href } = new URL(update.url, location.href)
  if (origin === location.origin) await fetchPackage(update)
  else if (!openOutside(href)) toast(failure)
}

const failure = '下载失败，请稍后重试'

/** The package ends among the phone's downloads. */
async function fetchPackage({ url, version }: AppUpdate) {
  const dialog = openWaitingDialog('开始下载')
  const answer = await download(url, (received, total) => {
    dialog.title = progressText(received, total)
  }).catch(() => undefined)
  dialog.close()
  if (answer?.statusCode === 200) saveFile(answer.data, packageName(version))
  else toast(failure)
}

export function progressText(received: number, total: number): string {
  if (!received || !total) return '已连接到服务器'
  return received < total ? `已下载 ${Math.floor((received / total) * 100)}%` : '下载完成'
}

/** The version comes from the server; nothing in it may lead into another folder. */
export const packageName = (version: AppUpdate['version']) =>
  `jilan_${String(version).replace(/[^A-Za-z0-9._-]/g, '_')}.apk`
