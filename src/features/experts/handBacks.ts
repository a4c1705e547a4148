import { defineHandBack } from '@/runtime/pages/handBack'

/** The expert whom the user has chosen. */
export interface ExpertChoice {
  id: string
  name: string
  /** A path on the image host. */
  img: string
}

/** What the experts' picker hands back. */
export const chooseZhuanjia = defineHandBack<ExpertChoice>('chooseZhuanjia')

/** A page tells the one below it that the user has published or deleted a post. */
export const submitState = defineHandBack<true>('submitState')
