import { randomUUID } from 'node:crypto'
import { and, asc, eq, ne, type SQL } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { giveCodes } from './codes'
import { move } from './ledger'
import { demandPaid, settlePayments } from './settle'
import { packages } from './tables'
import { tellBuyer } from './tellBuyer'

type Package = typeof packages.$inferSelect

/** What is sold for one means of payment, the cheapest first. */
export const listPackages = (db: Database, kind: Package['kind'], currency: Package['currency']) =>
  db
    .select()
    .from(packages)
    .where(and(eq(packages.kind, kind), eq(packages.currency, currency)))
    .orderBy(asc(packages.price))

/** A package by its id, as far as it is `sold` in this way. Its price counts, and never the one that the app names. */
export async function findPackage(db: Database, id: number, sold: SQL): Promise<Package> {
  const [found] = await db
    .select()
    .from(packages)
    .where(and(eq(packages.id, id), sold))
  if (!found) throw new Refusal(0, '没有找到这个套餐')
  return found
}

/** Sells a package for coins or beans. One that was paid in cash has brought its things already. */
export async function completePurchase(db: Database, user: number, packageId: number, isInCash: boolean) {
  if (isInCash) return demandPaid(db, user, packageId)
  await settlePayments(db, user)
  await buyPackage(db, user, packageId, randomUUID())
}

/** Buys beans or trace codes for coins or beans. The same purchase a second time takes and gives nothing. */
export async function buyPackage(
  transaction: Database,
  userId: number,
  packageId: number,
  ref: string,
  createdAt = new Date(),
) {
  const bought = await findPackage(transaction, packageId, ne(packages.currency, 'yuan'))
  const { name: text, currency, price } = bought
  const kind = bought.codes ? 'codes' : 'beans'
  const given = { coins: bought.coins, beans: bought.beans, points: bought.points }
  const isNew = await move(transaction, userId, { kind, ref, text, ...given, [currency]: -price }, createdAt)
  if (!isNew) return
  await tellBuyer(transaction, userId, text, ref, createdAt)
  if (bought.codes) await giveCodes(transaction, userId, text, bought.codes, createdAt)
}
