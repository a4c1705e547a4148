/*
 * Gives one example request for each community operation imported here, with fields its handler
 * can read. The four timeline requests share the demo user's id and page index.
 */
import {
  getCommunityHub,
  getSupplyDemandPost,
  getUserPostSummary,
  listCropOffers,
  listHubCircles,
  listHubQuestions,
  listHubSupplyDemand,
  listUserCircles,
  listUserQuestions,
  listUserSupplyDemand,
  publishCirclePost,
  publishOffer,
} from '../../../src/features/community/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { offers } from './tables'

const timeline = { userId: String(demoUser.id), pageIndex: 0 }

/**
 * Some values lean on other data: offer 107 is the tomato offer among the demo posts, so its id
 * must stay in step with that post. The published offer has to pass the checks of `readGoods`: a
 * known cargo type, a last day not before the first, a valid phone number and quantities of at
 * least 1.
 */
export const samples = [
  sample(listUserCircles, timeline),
  sample(listUserQuestions, timeline),
  sample(listUserSupplyDemand, timeline),
  sample(getUserPostSummary, timeline),
  sample(getSupplyDemandPost, { uid: '', qvDemendId: '107' }),
  sample(getCommunityHub, { pageIndex: 1 }),
  sample(listHubCircles, { pageIndex: 2 }),
  sample(listHubQuestions, { pageIndex: 2 }),
  sample(listHubSupplyDemand, { pageIndex: 2 }),
  sample(listCropOffers, { productId: '29', pageIndex: 1 }),
  sample(publishCirclePost, { remarks: '今天开园，欢迎来摘', imgSrc: '' }),
  sample(publishOffer, {
    name: '普罗旺斯番茄',
    cargotype: '现货供应',
    productId: 29,
    specifications: 3.2,
    batchquantity: 100,
    supplyquantity: 3000,
    shippingaddress: '寿光市孙家集街道',
    logisticsmode: '自提',
    startsupply: '2027-01-02',
    endsupply: '2027-01-20',
    description: '八成熟采收',
    phone: '0536-5268800',
    imgSrc: '',
  }),
]

/** An offer shows its seller's phone number. */
export const published = [offers]
