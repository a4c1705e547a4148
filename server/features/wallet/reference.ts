import { dateText, shanghai } from '../../../src/shell/dates'
import type { Database } from '../../database'
import { priceList } from './priceList'
import { packages, promotionActivities } from './tables'

export const table = packages

/** What everything costs, and that invitations are rewarded for half a year from now. */
export async function fill(db: Database) {
  await db.insert(packages).values(priceList)
  const dates = {
    firstDay: dateText(shanghai().subtract(182, 'day')),
    lastDay: dateText(shanghai().add(183, 'day')),
  }
  await db.insert(promotionActivities).values([
    { id: 101, kind: 'user_join', ...dates },
    { id: 102, kind: 'user_join_reg', ...dates },
    { id: 103, kind: 'user_join_consume', ...dates },
  ])
}
