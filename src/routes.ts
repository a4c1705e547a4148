/** Every feature that has pages. A new one needs its line here, or links to its pages fail the check. */
type Features =
  | typeof import('./components/gallery/pages')
  | typeof import('./features/assistant/pages')
  | typeof import('./features/calculators/pages')
  | typeof import('./features/cameras/pages')
  | typeof import('./features/community/pages')
  | typeof import('./features/dealers/pages')
  | typeof import('./features/devices/pages')
  | typeof import('./features/experts/pages')
  | typeof import('./features/fieldwork/pages')
  | typeof import('./features/greenhouse/pages')
  | typeof import('./features/home/pages')
  | typeof import('./features/knowledge/pages')
  | typeof import('./features/login/pages')
  | typeof import('./features/market/pages')
  | typeof import('./features/messages/pages')
  | typeof import('./features/plantings/pages')
  | typeof import('./features/profile/pages')
  | typeof import('./features/projects/pages')
  | typeof import('./features/recognition/pages')
  | typeof import('./features/registries/pages')
  | typeof import('./features/search/pages')
  | typeof import('./features/shop/pages')
  | typeof import('./features/standards/pages')
  | typeof import('./features/stations/pages')
  | typeof import('./features/traceability/pages')
  | typeof import('./features/wallet/pages')

/** Records that only say that they are records tell nothing of their routes: they need `satisfies PageRecords`. */
type RoutesOf<Feature> = Feature extends { pages: infer Pages }
  ? string extends keyof Pages
    ? never
    : keyof Pages
  : never

export type KnownRoute = RoutesOf<Features>

declare module './runtime/pages/route' {
  interface App {
    route: KnownRoute
  }
}
