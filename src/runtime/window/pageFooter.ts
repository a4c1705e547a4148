import type { InjectionKey, Ref } from 'vue'

/** The place below a page's scrolling area. What stands there stays while the page is scrolled or pulled down. */
export const pageFooter: InjectionKey<Readonly<Ref<HTMLElement | null>>> = Symbol('below the scrolling area')
