import { and, eq, gte, sql } from 'drizzle-orm'
import { Refusal } from '../../refusal'
import type { Database } from '../../database'
import { balances, movements, type MovementKind } from './tables'

export interface Movement {
  kind: MovementKind
  /** What it is for: a task, a day, an order. The same user, kind and ref move something only once. */
  ref: string
  /** What the user reads in their records. */
  text: string
  coins?: number
  beans?: number
  points?: number
}

/** Charges for a single use of something. */
const charges: MovementKind[] = ['dealer', 'price', 'question']

/**
 * Locks the user's balance until the transaction ends: for a handler that reads something first and moves
 * a balance by it.
 */
export async function holdBalance(transaction: Database, userId: number) {
  await transaction.insert(balances).values({ userId }).onConflictDoNothing()
  const [balance] = await transaction.select().from(balances).where(eq(balances.userId, userId)).for('update')
  return balance!
}

/**
 * The only way to change a balance, inside the transaction that does what it pays for. False means that it had
 * happened before: nothing moved, and what was paid for isn't given again.
 */
export async function move(transaction: Database, userId: number, movement: Movement, createdAt = new Date()) {
  const { coins = 0, beans = 0, points = 0, ...reason } = movement
  await holdBalance(transaction, userId)
  const written = await transaction
    .insert(movements)
    .values({ userId, ...reason, coins, beans, points, createdAt })
    .onConflictDoNothing()
    .returning({ id: movements.id })
  if (!written.length) return false

  const whereEnough = and(gte(balances.coins, -coins), gte(balances.beans, -beans), gte(balances.points, -points))
  const moved = await transaction
    .update(balances)
    .set({
      coins: sql`${balances.coins} + ${coins}`,
      beans: sql`${balances.beans} + ${beans}`,
      points: sql`${balances.points} + ${points}`,
    })
    .where(and(eq(balances.userId, userId), whereEnough))
    .returning({ userId: balances.userId })
  if (!moved.length) throw overdrawn(movement)
  return true
}

function overdrawn({ kind, coins = 0 }: Movement) {
  if (charges.includes(kind)) return new Refusal(701, '农豆不足，请先购买农豆')
  return new Refusal(706, coins < 0 ? '账户岚币不足' : '账户农豆不足')
}
