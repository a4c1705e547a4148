import { defineHandBack } from '@/runtime/pages/handBack'

/** A greenhouse was created, or got its controller, after the user had left the page for it. */
export const lateGreenhouse = defineHandBack<void>('lateGreenhouse')
