import type { InjectionKey, Ref } from 'vue'

/** One eye shows or masks every password of the page. */
export const passwordsShown: InjectionKey<Ref<boolean>> = Symbol('passwords shown')
