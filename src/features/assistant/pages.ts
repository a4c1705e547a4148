import type { PageRecords } from '@/runtime/pages/registry'

const voicePage = () => import('./VoicePage.vue')

export const pages = {
  'pages/Guidepage/VoiceSearch': { title: '小岚', barColor: '#ffffff', page: voicePage, props: { isHeld: true } },
  'pages/Guidepage/Guidepage1': { title: '小岚(beta)', page: voicePage },
} satisfies PageRecords
