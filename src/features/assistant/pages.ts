/*
 * Ties the assistant's routes to their titles, settings and components, each component being
 * imported when its `page` function is called.
 */
import type { PageRecords } from '@/runtime/pages/registry'

/**
 * Two routes share this loader, and `isHeld` is passed on the first of them alone.
 */
const voicePage = () => import('./VoicePage.vue')

export const pages = {
  'pages/Guidepage/VoiceSearch': { title: '小岚', barColor: '#ffffff', page: voicePage, props: { isHeld: true } },
  'pages/Guidepage/Guidepage1': { title: '小岚(beta)', page: voicePage },
  'pages/Guidepage/Guidepage': { title: '小岚(alpha)', page: () => import('./offline/FirstVoicePage.vue') },
  'pages/Guidepage/searchProduct/searchProduct': {
    page: () => import('./CropStandardPage.vue'),
    example: { query: { pid: '101' } },
  },
  'pages/Guidepage/searchProduct/kong/kong': { page: () => import('./EmptyPage.vue') },
} satisfies PageRecords
