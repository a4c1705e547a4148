import { eq } from 'drizzle-orm'
import { subscribeProductQuotes, unsubscribeProductQuotes } from '../../../src/features/market/operations'
import { answer, Refusal } from '../../answer'
import { own } from '../../own'
import { findCrop } from '../standards/crops'
import { quoteSubscriptions } from './tables'

export const answers = [
  answer(subscribeProductQuotes, async ({ fields, user, db }) => {
    const { name, picture } = await findCrop(db, fields.pid)
    const subscription = { userId: user, product: name, since: new Date() }
    const added = await db.insert(quoteSubscriptions).values(subscription).onConflictDoNothing().returning()
    if (!added.length) throw new Refusal(2, '请勿重复订阅')
    return { type2value: name, img: picture, zzprices: [] }
  }),

  answer(unsubscribeProductQuotes, async ({ fields, user, db }) => {
    await own(db, user, quoteSubscriptions).remove(eq(quoteSubscriptions.product, fields.name))
    return ''
  }),
]
