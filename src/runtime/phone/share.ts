import { confirm } from '../feedback/dialog'
import { toast } from '../feedback/toast'

const apps = { weixin: '微信', qq: 'QQ' }

export type ShareProvider = keyof typeof apps

/** The apps to which this phone can send a link. */
export const shareProviders = Object.keys(apps) as ShareProvider[]

export interface SharedLink {
  title: string
  text: string
  link: string
}

/** Whether this browser has a share sheet. Without one the link is copied, and the app can't tell whether it was sent. */
export const canShare = () => 'share' in navigator

/** Where in the other app the link is meant to go: to one person, or to the feed that all friends see. */
export type ShareScene = 'WXSceneSession' | 'WXSenceTimeline'

/** Hands a link to another app. Where a browser can't, it is only `copied`, and the user is told to paste it there. */
export async function share(
  provider: ShareProvider,
  { title, text, link }: SharedLink,
  scene: ShareScene = 'WXSceneSession',
): Promise<'shared' | 'copied' | 'cancelled'> {
  const { share } = navigator as Partial<Navigator>
  if (share) {
    return share.call(navigator, { title, text, url: link }).then(
      () => 'shared',
      () => 'cancelled',
    )
  }
  const isForAll = scene === 'WXSenceTimeline'
  const pasting = `打开${apps[provider]}粘贴${isForAll ? '到朋友圈' : '给好友'}`
  const isWanted = await confirm({
    title: `分享到${isForAll ? '朋友圈' : apps[provider]}`,
    text: `复制链接后，${pasting}`,
    confirmText: '复制链接',
  })
  if (!isWanted || !(await copyText(`${title} ${link}`))) return 'cancelled'
  toast(`链接已复制，请${pasting}`)
  return 'copied'
}

/** The Clipboard API exists only over https. */
async function copyText(text: string): Promise<boolean> {
  if (navigator.clipboard) {
    const isCopied = await navigator.clipboard.writeText(text).then(
      () => true,
      () => false,
    )
    if (isCopied) return true
  }
  const field = document.createElement('textarea')
  field.value = text
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  return isCopied
}
