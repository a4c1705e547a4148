import { pages as gallery } from './components/gallery/pages'
import { registerPages, type PageRecords } from '@/runtime/pages/registry'

/** Every feature's pages. Registering a route twice throws, which also ends a build. */
const features = import.meta.glob<{ pages: PageRecords }>('./features/*/pages.ts', { eager: true })

for (const { pages } of Object.values(features)) registerPages(pages)

// The gallery shows every shared component in all its states, in development only.
if (import.meta.env.DEV) registerPages(gallery)
