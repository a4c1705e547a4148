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
    const packageId = wholeNumber(fields.consumesetmealid)
    // What was paid in cash has brought its beans already.
    if (fields.currenttwo === '2') await demandPaid(db, user, packageId)
    else {
      await settlePayments(db, user)
      await db.transaction((transaction) => buyPackage(transaction, user, packageId, randomUUID()))
    }
    return ''
  }),
]

async function readBeanPackages(db: Database, currency: 'coins' | 'yuan') {
  const sold = await shared(db)
    .select()
    .from(packages)
    .where(and(eq(packages.kind, 'beans'), eq(packages.currency, currency)))
    .orderBy(asc(packages.price))
  return sold.map(({ id, name, price, beans }) => ({
    id,
    setmeal_name: name,
    setmeal_consume_money: price,
    setmeal_get_nongbean_value: beans,
  }))
}
