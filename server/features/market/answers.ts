import { eq } from 'drizzle-orm'
import { subscribeProductQuotes, unsubscribeProductQuotes } from '../../../src/features/market/operations'
import { answer, Refusal, wholeNumber } from '../../answer'
import { own } from '../../own'
import { findCrop } from '../standards/crops'
import { latestPrice } from './quotes'
import { quoteSubscriptions } from './tables'

export const answers = [
  answer(subscribeProductQuotes, async ({ fields, user, db }) => {
    const { id, name, picture } = await findCrop(db, wholeNumber(fields.pid))
    const subscription = { userId: user, product: name, since: new Date() }
    const added = await db.insert(quoteSubscriptions).values(subscription).onConflictDoNothing().returning()
    if (!added.length) throw new Refusal(2, '请勿重复订阅')
    const price = await latestPrice(db, id)
    return { type2value: name, img: picture, zzprices: price ? [{ price }] : [] }
  }),

  answer(unsubscribeProductQuotes, async ({ fields, user, db }) => {
    await own(db, user, quoteSubscriptions).remove(eq(quoteSubscriptions.product, fields.name))
    return ''
  }),
]
