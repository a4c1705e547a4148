import { openPage } from '@/runtime/pages/stack'
import { $getUid } from './user'

/** Does what only a user can do; a guest gets the login page instead, and comes back from it to where they were. */
export const asUser = (act: () => unknown) => ($getUid() ? act() : openPage('/pages/login/login'))
