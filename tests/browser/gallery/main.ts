/*
 * Registers the gallery's pages, then starts the app itself.
 */
import { pages } from '@/components/gallery/pages'
import { registerPages } from '@/runtime/pages/registry'

registerPages(pages)
// A static import would run before the pages are registered.
void import('@/main')
