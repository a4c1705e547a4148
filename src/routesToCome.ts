import type { BuiltRoute } from './routes'

/**
 * Pages to which something leads already, and which nobody has built yet. Whoever links to such a page adds it, one a
 * line; whoever builds it takes it out.
 */
export type RouteToCome =
  | 'pages/services/search/Integratedquery/Integratedquery'
  | 'pages/services/search/Integratedquery/enterprisequery/enterprisequery'
  | 'pages/services/search/chemical/chemical'
  | 'pages/services/search/pesticides/pesticides'
  | 'pages/services/search/seed/seed'

// When this fails, the page that it names has been built: take it out of the list.
void ({} satisfies Record<Extract<BuiltRoute, RouteToCome>, never>)
