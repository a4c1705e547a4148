import { defineHandBack } from '@/runtime/pages/handBack'

/** What a page learns from the binding page above it when that closes: 0 for a bound phone, 2 for none. */
export const chooseProduct = defineHandBack<{ id: 0 | 2 }>('chooseProduct')
