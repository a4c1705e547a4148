import { openOverlay } from '../feedback/overlay'
import { identifyUser, listLoginProviders, type LoginProvider, type ProviderIdentity } from './operations'
import { askPhoneServer } from './server'

export type { LoginProvider, ProviderIdentity }

/** How users know them. */
export const providerMarks = {
  weixin: { name: '微信', icon: 'wechat', color: '#07c160' },
  qq: { name: 'QQ', icon: 'qq', color: '#2196f3' },
  sinaweibo: { name: '新浪微博', icon: 'weibo', color: '#e6162d' },
}

/** Where the user of this phone can log in; nowhere while the server can't be asked. */
export const findLoginProviders = async () => (await askPhoneServer(listLoginProviders, {}).catch(() => [])) || []

/** Asks the user whether the app may know them by their account there; gives nothing when they decline. */
export async function logInWith(provider: LoginProvider): Promise<ProviderIdentity | undefined> {
  const { name, icon, color } = providerMarks[provider]
  let identity: ProviderIdentity | undefined
  await openOverlay(() => import('./ConsentSheet.vue'), {
    icon,
    color,
    title: `${name}登录`,
    text: `演示登录，不会用到你的${name}账号`,
    agreeText: '同意',
    declineText: '拒绝',
    agree: async () => (identity = await identify(provider, true)),
  })
  return identity
}

/** Logs the user in without a question, if they have agreed to that provider on this phone before. */
export const logInAgainWith = (provider: LoginProvider) => identify(provider, false)

const identify = async (provider: LoginProvider, agreed: boolean) =>
  (await askPhoneServer(identifyUser, { provider, agreed })) || undefined
