/** A page in a file of its own, which the app loads only when somebody opens it. */
export { default } from './TestPage.vue'
