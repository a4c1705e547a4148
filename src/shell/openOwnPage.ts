import type { HandedOver } from '@/runtime/pages/handOver'
import type { QueryValues } from '@/runtime/pages/link'
import type { Link } from '@/runtime/pages/route'
import { openPage } from '@/runtime/pages/stack'
import { asUser } from './asUser'

/** Opens a page that is still to come, and whose record therefore can't say yet that it needs a user. */
export const openOwnPage = (link: Link, values?: QueryValues, handedOver?: HandedOver) =>
  asUser(() => openPage(link, values, handedOver))
