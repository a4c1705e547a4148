/*
 * Declares the gallery page, whose view is imported on demand.
 */
import type { PageRecords } from '@/runtime/pages/registry'

export const pages = {
  gallery: { title: '组件', pullDownRefresh: true, page: () => import('./GalleryPage.vue') },
} satisfies PageRecords
