import { openPage } from '@/runtime/pages/stack'
import { $getUid } from './user'

/** Opens a page that needs to know its user; a guest gets to the login page instead. */
export const openOwnPage = (link: string) => openPage($getUid() ? link : '/pages/login/login')
