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

/** Where in the other app the link is meant to go: to somebody, or before all friends. */
export type ShareScene = 'WXSceneSession' | 'WXSenceTimeline'

/** Hands a link to another app; where a browser can't, the user pastes it there. True once it has left the app. */
export async function share(
  provider: ShareProvider,
  { title, text, link }: SharedLink,
  scene: ShareScene = 'WXSceneSession',
): Promise<boolean> {
  const { share } = navigator as Partial<Navigator>
  if (share) {
    return share.call(navigator, { title, text, url: link }).then(
      () => true,
      () => false,
    )
  }
  const isForAll = scene === 'WXSenceTimeline'
  const isWanted = await confirm({
    title: `分享到${isForAll ? '朋友圈' : apps[provider]}`,
    text: `复制链接后，打开${apps[provider]}粘贴${isForAll ? '到朋友圈' : '给对方'}`,
    confirmText: '复制链接',
  })
  const isCopied = isWanted && (await copyText(`${title} ${link}`))
  if (isCopied) toast('链接已复制')
  return isCopied
}

/** Outside https a browser has only the old way. */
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
