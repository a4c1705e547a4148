/*
 * Sends each numbered search kind to the function that looks through its content. Because the
 * mapped type asks for an entry per kind, a new kind without a finder fails to compile.
 */
import type { SearchKind, searchLists, SearchResults } from '../../../src/features/search/operations'
import type { Search } from '../../search'
import { findOffers } from '../community/find'
import { findDealers } from '../dealers/find'
import { findCirclePosts, findQuestions } from '../experts/find'
import { findGuidance } from '../home/find'
import { findAilments } from '../knowledge/find'
import { findMarkets, findPrices } from '../market/find'
import { findStandards } from '../standards/find'

/**
 * The kind's list name picks the row type out of the whole reply.
 */
type Rows<Kind extends SearchKind> = SearchResults[(typeof searchLists)[Kind]]

/** What finds each kind of content. */
export const finders: {
  [Kind in SearchKind]: (search: Search) => Promise<Rows<Kind>> | Rows<Kind>
} = {
  1: findDealers,
  2: findGuidance,
  3: findOffers,
  4: findCirclePosts,
  5: findAilments,
  6: findStandards,
  7: findPrices,
  8: findMarkets,
  9: findQuestions,
}
