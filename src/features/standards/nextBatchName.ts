import { fetchResult } from '@/shell/ask'
import { batchName } from './batchName'
import { loadBatchSequence, type ProductId } from './operations'

/** What the next planting of a crop will be called. */
export async function nextBatchName(product: ProductId, name: string): Promise<string> {
  const number = await fetchResult(loadBatchSequence, { pid: product })
  return batchName(name, number!)
}
