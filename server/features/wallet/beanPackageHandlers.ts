/*
 * Lists the bean packages under two headings, by the currency they are sold for, and completes the
 * purchase of one.
 */
import { buyBeanPackage, listBeanPackages } from '../../../src/features/wallet/beans/operations'
import { handle } from '../../handler'
import { wholeNumber } from '../../fields'
import type { Database } from '../../database'
import { completePurchase, listPackages } from './packages'

export const beanPackageHandlers = [
  handle(listBeanPackages, async ({ db }) => ({
    nongbeanSetmealConfig: {
      lanmoneyMap: await readBeanPackages(db, 'coins'),
      membersMap: await readBeanPackages(db, 'yuan'),
    },
  })),

  handle(buyBeanPackage, async ({ fields, user, db }) => {
    // Only the text 2 makes the last argument true; any other value, or none, makes it false.
    await completePurchase(db, user, wholeNumber(fields.consumesetmealid), fields.currenttwo === '2')
    return ''
  }),
]

/**
 * The price is in the currency asked for, coins or yuan.
 */
async function readBeanPackages(db: Database, currency: 'coins' | 'yuan') {
  const sold = await listPackages(db, 'beans', currency)
  return sold.map(({ id, name, price, beans }) => ({
    id,
    setmeal_name: name,
    setmeal_consume_money: price,
    setmeal_get_nongbean_value: beans,
  }))
}
