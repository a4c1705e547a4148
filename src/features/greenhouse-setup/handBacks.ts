import { defineHandBack } from '@/runtime/pages/handBack'

/** The id of a greenhouse that was created after the user had left its form. */
export const lateGreenhouse = defineHandBack<number>('lateGreenhouse')
