import { defineHandBack } from '@/runtime/pages/handBack'

/** A batch has got codes, and buyers can trace it from now on. */
export const activated = defineHandBack<true>('activated')
