/*
 * Answers the detail page of one offer. A single query joins the offer to its post and seller, and
 * to the seller's farm address and running membership where there are any; the row is then
 * reshaped into the field names of the answer, with defaults for what is missing.
 */
import { and, eq, gte } from 'drizzle-orm'
import { getSupplyDemandPost } from '../../../src/features/community/operations'
import { dateText, readDateTime, shanghai } from '../../../src/shell/dates'
import { pictureNames } from '../../../src/shell/pictures'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import { shared } from '../../own'
import { users } from '../../tables'
import { countyOf } from '../../person'
import { posts } from '../experts/tables'
import { profiles } from '../profile/tables'
import { membershipOf } from '../wallet/priceList'
import { memberships } from '../wallet/tables'
import { offers } from './tables'

export const offerHandlers = [
  handle(getSupplyDemandPost, async ({ fields, db }) => {
    // This belongs in the join, not in the final `where`: there it would drop the offers of
    // sellers without a running membership. A membership still counts on its last day.
    const whereRunning = and(eq(memberships.userId, users.id), gte(memberships.lastDay, dateText()))
    const [found] = await shared(db)
      .select({ offer: offers, post: posts, seller: users, address: profiles.farmAddress, level: memberships.level })
      .from(offers)
      .innerJoin(posts, eq(posts.id, offers.postId))
      .innerJoin(users, eq(users.id, posts.authorId))
      .leftJoin(profiles, eq(profiles.userId, users.id))
      .leftJoin(memberships, whereRunning)
      .where(eq(offers.postId, wholeNumber(fields.qvDemendId)))
    if (!found) return ''

    const { offer, post, seller, address, level } = found
    // A seller who joined an hour ago differs by 0 days, so the added 1 makes the count start at
    // 1. Without a running membership `level` is null and the package falls back to 1.
    return {
      name: offer.name,
      cargotype: offer.cargoType,
      photo: pictureNames(post.pictures)[0] ?? '',
      specifications: offer.price,
      batchquantity: offer.leastQuantity,
      supplyquantity: offer.quantity,
      shippingaddress: offer.shipsFrom,
      postTime: dateText(post.createdAt),
      days: shanghai().diff(shanghai(seller.createdAt), 'day') + 1,
      logisticsmode: offer.logistics,
      startsupply: dayOfYear(offer.firstDay),
      endsupply: dayOfYear(offer.lastDay),
      description: post.text,
      phone: offer.phone,
      qvuser: {
        id: String(seller.id),
        username: seller.name,
        user_headimg: seller.headPicture ?? '/denglu.png',
        setmealId: level ? membershipOf(level) : 1,
        farmAddress: countyOf(address ?? ''),
      },
    }
  }),
]

/**
 * Turns "2027-01-02" into "1月2", without the year or a closing 日. It may stand below the handlers
 * because they call it only once a request is answered, when the module has loaded.
 */
const dayOfYear = (day: string) => readDateTime(day).format('M月D')
