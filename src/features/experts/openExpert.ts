import { openPage } from '@/runtime/pages/stack'

/** Who an expert is, with the ways to their answers and to ask them. */
export const openExpert = (eid: string) =>
  openPage('/pages/Question/expert/Expertintroduction/Expertintroduction', { eid })
