/*
 * Lists bean packages by currency and sells packages from the balance or against a cash payment. A
 * cash purchase only confirms that a settled payment order exists, since `settlePayments` has
 * given what was paid for; any other purchase settles open payments first and then buys within one
 * transaction. Both bean lists come from the same query and differ only in currency.
 */
import { randomUUID } from 'node:crypto'
import { and, asc, eq } from 'drizzle-orm'
import { buyBeanPackage, listBeanPackages } from '../../../src/features/wallet/beans/operations'
import { answer, wholeNumber } from '../../answer'
import type { Database } from '../../database'
import { shared } from '../../own'
import { demandPaid } from './payments'
import { buyPackage } from './purchase'
import { settlePayments } from './settle'
import { packages } from './tables'

export const purchaseAnswers = [
  answer(listBeanPackages, async ({ db }) => ({
    nongbeanSetmealConfig: {
      lanmoneyMap: await readBeanPackages(db, 'coins'),
      membersMap: await readBeanPackages(db, 'yuan'),
    },
  })),

  answer(buyBeanPackage, async ({ fields, user, db }) => {
    // The value '2' picks the cash path; whatever else comes, such as '1', buys from the balance.
    await completePurchase(db, user, wholeNumber(fields.consumesetmealid), fields.currenttwo === '2')
    return ''
  }),
]

/** Sells a package for coins or beans. One that was paid in cash has brought its things already. */
export async function completePurchase(db: Database, user: number, packageId: number, isInCash: boolean) {
  if (isInCash) return demandPaid(db, user, packageId)
  // What an open payment brings has to be in the balance before it is spent.
  await settlePayments(db, user)
  await db.transaction((transaction) => buyPackage(transaction, user, packageId, randomUUID()))
}

/** What is sold for one means of payment, the cheapest first. */
export const listPackages = (
  db: Database,
  kind: (typeof packages.$inferSelect)['kind'],
  currency: (typeof packages.$inferSelect)['currency'],
) =>
  shared(db)
    .select()
    .from(packages)
    .where(and(eq(packages.kind, kind), eq(packages.currency, currency)))
    .orderBy(asc(packages.price))

async function readBeanPackages(db: Database, currency: 'coins' | 'yuan') {
  const sold = await listPackages(db, 'beans', currency)
  return sold.map(({ id, name, price, beans }) => ({
    id,
    setmeal_name: name,
    setmeal_consume_money: price,
    setmeal_get_nongbean_value: beans,
  }))
}
