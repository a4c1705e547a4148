import { defineHandOver } from '@/runtime/pages/handOver'
import type { PictureNameList } from '@/shell/pictures'

/** Photos with which the form for a question opens. */
export const photosToAskAbout = defineHandOver<PictureNameList>('photosToAskAbout')
