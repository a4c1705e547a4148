import type { KnownDisease } from '@/features/recognition/operations'
import { openPage } from '@/runtime/pages/stack'
import { knowledgeEntry } from './detail'

/** Shows what is known of a disease, and what helps. */
export const openDisease = ({ name, PhotoPath, symptom, diseaserule, farmemethod, diseaseid }: KnownDisease) =>
  openPage(
    '/pages/photoIndex/identify/diseasephotosInfo/diseasephotosInfo',
    { index: 0 },
    knowledgeEntry.with({ bname: name, symptom, diseaserule, farmemethod, photopath: [PhotoPath], diseaseid }),
  )
