import { pages as gallery } from './components/gallery/pages'
import { registerPages, type PageRecords } from '@/runtime/pages/registry'

/** Every feature's pages. Registering a route twice throws, which also ends a build. */
const features = import.meta.glob<{ pages: PageRecords }>('./features/*/pages.ts', { eager: true })

for (const { pages } of Object.values(features)) registerPages(pages)

// Every shared piece in all its states, for whoever builds a page. Only development serves it.
if (import.meta.env.DEV) registerPages(gallery)
