import { openOverlay } from '../feedback/overlay'
import { identifyUser, type LoginProvider, type ProviderIdentity } from './operations'
import { askPhoneServer } from './server'

export type { LoginProvider, ProviderIdentity }

/** How users know them. */
export const providerMarks = {
  weixin: { name: '微信', icon: 'wechat', color: '#07c160' },
  qq: { name: 'QQ', icon: 'qq', color: '#2196f3' },
  sinaweibo: { name: '新浪微博', icon: 'weibo', color: '#e6162d' },
}

/** Where the user of this phone has an account to log in with. */
export const loginProviders = Object.keys(providerMarks) as LoginProvider[]

/** Asks the user whether the app may know them by their account there; gives nothing when they decline. */
export async function logInWith(provider: LoginProvider): Promise<ProviderIdentity | undefined> {
  const { name, icon, color } = providerMarks[provider]
  let identity: ProviderIdentity | undefined
  await openOverlay(() => import('./ConsentSheet.vue'), {
    icon,
    color,
    title: `${name}登录`,
    text: `同意后，本应用可以使用你的${name}昵称和头像`,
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
