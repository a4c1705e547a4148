/** A page in a file of its own, which the app loads only when it is opened. */
export { default } from './TestPage.vue'
