import type { ProductId } from '@/features/standards/operations'
import { defineHandOver } from '@/runtime/pages/handOver'
import type { IdempotencyKey } from '@/shell/idempotencyKey'

/** What a farmer has chosen so far, on the way from the wizard to the planting. */
export interface PendingPlanting {
  /** The product that the chosen standard belongs to. */
  id: ProductId
  name: string
  /** The plot. */
  did: string
  dname: string
  /** When it begins, such as "2027-01-01 00:00:00". */
  date: string
  /** Its name. */
  pname: string
  /** In mu. */
  plantCount: number
  /** The wizard's, so that its two pages are one form. */
  idempotencyKey: IdempotencyKey
}

export const tempPlant = defineHandOver<PendingPlanting>('tempPlant')
