import type { BuiltRoute } from './routes'

/**
 * Pages to which something leads already, and which nobody has built yet. Whoever links to such a page adds it, one a
 * line; whoever builds it takes it out.
 */
export type RouteToCome = never

// When this fails, the page that it names has been built: take it out of the list.
void ({} satisfies Record<Extract<BuiltRoute, RouteToCome>, never>)
