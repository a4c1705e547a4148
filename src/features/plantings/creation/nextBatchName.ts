import type { ProductId } from '@/features/standards/operations'
import { fetchResult } from '@/shell/ask'
import { batchName } from './batchName'
import { loadBatchSequence } from './operations'

/** What the next planting of a crop will be called. */
export async function nextBatchName(product: ProductId, name: string): Promise<string> {
  const number = await fetchResult(loadBatchSequence, { pid: product })
  return batchName(name, number!)
}
