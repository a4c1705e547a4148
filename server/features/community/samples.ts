import {
  getCommunityHub,
  getSupplyDemandPost,
  getUserPostSummary,
  listHubCircles,
  listHubQuestions,
  listHubSupplyDemand,
  listUserCircles,
  listUserQuestions,
  listUserSupplyDemand,
} from '../../../src/features/community/operations'
import { demoUser } from '../../demo'
import { sample } from '../../sample'
import { offers } from './tables'

const timeline = { userId: String(demoUser.id), pageIndex: 0 }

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
]

/** Whoever offers something wants to be called. */
export const published = [offers]
