import type { DayGroup, ExpertProfile, Post } from '@/features/experts/operations'
import type { ProductId } from '@/features/standards/operations'
import { openOperation, personalOperation } from '@/shell/operation'
import type { PictureNameList } from '@/shell/pictures'

const answers = { server: 'app', path: '/answer/api' } as const

interface TimelinePage {
  /** Whose timeline it is; it is public. */
  userId: string
  /** Counts from 0. */
  pageIndex: number
}

export const listUserCircles = openOperation<TimelinePage, { circleInfoMap: DayGroup[] }>({ ...answers, key: '420' })

export const listUserQuestions = openOperation<TimelinePage, { answerInfoMap: DayGroup[] }>({
  ...answers,
  key: '42001',
})

export const listUserSupplyDemand = openOperation<TimelinePage, { denmendInfoMap: DayGroup[] }>({
  ...answers,
  key: '42002',
  untimed: true,
})

/** The newest posts of a user, of each kind. Offers are described by a text of their own. */
export interface PostSummary {
  circleDate: { circleInfoMap: DayGroup[] }
  answerDate: { answerInfoMap: DayGroup[] }
  demendDate: { denmendInfoMap: DayGroup[] }
}

export const getUserPostSummary = openOperation<TimelinePage, PostSummary>({ ...answers, key: '421' })

/** What a neighbour sells or looks for. Prices are in yuan for a jin, quantities in jin. */
export interface DemandPost {
  name: string
  /** Its first two characters say whether the goods are there, come later or are wanted. */
  cargotype: string
  photo: string
  specifications: number
  batchquantity: number
  supplyquantity: number
  shippingaddress: string
  postTime: string
  /** For how many days the seller has been here. */
  days: number
  logisticsmode: string
  /** Days such as "1月10"; the page adds the rest. */
  startsupply: string
  endsupply: string
  description: string
  phone: string
  qvuser: {
    id: string
    username: string
    user_headimg: string
    /** The package of their membership; 1 is none. */
    setmealId: number
    farmAddress: string
  } | null
}

/** `uid` is the author; it is empty where a link doesn't name them. */
export const getSupplyDemandPost = openOperation<{ uid: string; qvDemendId: string }, DemandPost>({
  ...answers,
  key: '40103',
})

/** A crop of which the user follows the prices; the last one, "添加", follows another. */
export interface FollowedCrop {
  service_name: string
  service_info_num: string | number
  /** A whole address. */
  service_img: string
}

/** The first page of each list that the hub shows. */
export interface CommunityHub {
  qvcircle: Post[]
  qvexPerts: ExpertProfile[]
  qvanswer: Post[]
  answermysubcirbed: FollowedCrop[]
  qvrequirements: Post[]
}

const hub = { ...answers, user: 'uid' } as const
type HubPage = { pageIndex: number }

export const getCommunityHub = openOperation<{ pageIndex: 1 }, CommunityHub>({ ...hub, key: '40' })

export const listHubCircles = openOperation<HubPage, Pick<CommunityHub, 'qvcircle'>>({ ...hub, key: '403' })
export const listHubQuestions = openOperation<HubPage, Pick<CommunityHub, 'qvanswer'>>({ ...hub, key: '402' })
export const listHubSupplyDemand = openOperation<HubPage, Pick<CommunityHub, 'qvrequirements'>>({ ...hub, key: '401' })

/** The offers and requests for one crop, page by page. */
export const listCropOffers = openOperation<
  { productId: string; pageIndex: number },
  Pick<CommunityHub, 'qvrequirements'>
>({ ...hub, key: '40105' })

export const publishCirclePost = personalOperation<{ remarks: string; imgSrc: PictureNameList }, string>({
  ...hub,
  key: '40301',
  method: 'POST',
  changes: 'correctable',
})

/** The same fields as in `DemandPost`; days are whole dates here. */
export interface OfferFields extends Pick<
  DemandPost,
  'name' | 'shippingaddress' | 'logisticsmode' | 'startsupply' | 'endsupply' | 'description' | 'phone'
> {
  cargotype: CargoType
  productId: ProductId
  specifications: number | string
  batchquantity: number | string
  supplyquantity: number | string
  imgSrc: PictureNameList
}

/** The goods are there, come later, or are wanted. */
export type CargoType = '现货供应' | '预售订购' | '求购信息'

export const publishOffer = personalOperation<OfferFields, string>({
  ...hub,
  key: '40104',
  method: 'POST',
  changes: 'correctable',
})
