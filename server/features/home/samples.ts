/*
 * Gives example input for the operations on articles, discover cards, guidance, notices, policies
 * and device help. Most inputs are fixed, but the three that open a single article work out its id
 * from the list of articles, so that they follow when articles are added or moved.
 */
import { listDiscoverCards } from '../../../src/features/home/discover/operations'
import { listGuidanceArticles, listGuidanceTabs } from '../../../src/features/home/guidance/operations'
import { listDeviceHelpTopics, listHelpNotices, listNotices } from '../../../src/features/home/notices/operations'
import {
  getNewsArticle,
  getPolicyArticle,
  getTechnicalArticle,
  listNewsArticles,
  listPolicyArticles,
  listTechnicalArticles,
} from '../../../src/features/home/operations'
import { listPolicies } from '../../../src/features/home/policies/operations'
import { sample } from '../../sample'
import { everyArticle } from './articles/all'

/**
 * Takes the first article of a channel and counts its place from 1: index 0 gives '1'. This names
 * the right row only where the table gave out its ids in the order of everyArticle. A channel
 * without articles has index -1 and gives '0'.
 */
const idOf = (channel: string) => String(everyArticle.findIndex((article) => article.channel === channel) + 1)

export const samples = [
  sample(getNewsArticle, { id: idOf('nongyeqianyan') }),
  sample(getPolicyArticle, { id: idOf('tudi') }),
  sample(getTechnicalArticle, { id: idOf('technical') }),
  sample(listNewsArticles, { channel: 'index', page: 1 }),
  sample(listPolicyArticles, { channel: 'jinrong', page: 1 }),
  sample(listTechnicalArticles, { channel: 'index', page: 2 }),
  sample(listDiscoverCards, {}),
  sample(listGuidanceTabs, {}),
  sample(listGuidanceArticles, { pageIndex: 1, g: '' }),
  sample(listHelpNotices, { pageIndex: 1, title: '' }),
  sample(listNotices, { pageIndex: 1, title: '春节' }),
  sample(listPolicies, { pageIndex: 1, title: '农机补贴' }),
  sample(listDeviceHelpTopics, {}),
]
