import { confirm } from '@/runtime/feedback/dialog'
import { usePage } from '@/runtime/pages/events'
import { defineHandBack } from '@/runtime/pages/handBack'
import { currentPage } from '@/runtime/pages/openPages'
import { goBack, replacePage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { fullPicture } from '@/shell/pictures'
import { $h5_address, $imgAddress } from '@/shell/settings'
import { currentEnterprise } from '../enterprise'
import { loadEnterpriseProfile, type EnterpriseProfile } from '../operations'

export interface OwnEnterprise extends EnterpriseProfile {
  id: number
}

/** Tells the page below that the user has changed their enterprise. */
export const ownEnterpriseChanged = defineHandBack<true>('ownEnterpriseChanged')

/**
 * Lets the calling page read what its user's enterprise says about itself. A user without one is asked whether
 * to create it, unless they have left the page meanwhile.
 */
export function useEnterpriseReader() {
  const page = usePage()
  return async (): Promise<OwnEnterprise | undefined> => {
    const id = await currentEnterprise()
    const profile = id && (await fetchResult(loadEnterpriseProfile, { qiyeId: id, uid: page.user!, pageIndex: 1 }))
    if (profile) return { ...profile, id }
    if (currentPage() === page) void offerToFound()
  }
}

async function offerToFound() {
  if (await confirm({ text: '您还不是企业用户是否先创建企业' })) {
    void replacePage('/pages/services/businessmanagement/enterprise/addenterprise')
  } else void goBack()
}

/** The picture that heads an enterprise. */
export const enterprisePicture = (logo: string) => (logo ? fullPicture(logo) : `${$imgAddress}/img/index/wheel3.jpg`)

/** What heads it for others: without a line, it couldn't be shared. */
export const briefOf = ({ enterprisebrief, enterprisename }: EnterpriseProfile) =>
  enterprisebrief || `欢迎了解${enterprisename}`

/** The public page of an enterprise. */
export const landingPage = '/pages/H5ShareView/EnterpriseShow/enterpriseH5Show/enterpriseH5Show'

/** The same as a whole address, for QR codes and shared links. */
export const linkTo = (enterprise: number, user: string) =>
  `${$h5_address}#${landingPage}?qiyeId=${enterprise}&uid=${user}`
