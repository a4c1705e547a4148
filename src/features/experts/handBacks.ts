import { defineHandBack } from '@/runtime/pages/handBack'

/** Whom somebody wants to ask. */
export interface ExpertChoice {
  id: string
  name: string
  /** A path on the image host. */
  img: string
}

/** What the experts' picker hands back. */
export const chooseZhuanjia = defineHandBack<ExpertChoice>('chooseZhuanjia')

/** The form tells the page below it that a question was posted. */
export const submitState = defineHandBack<true>('submitState')
