import { dateText } from '@/shell/dates'
import { fetchResult } from '@/shell/ask'
import { loadBatchSequence, type ProductId } from './operations'

/** The next planting of a crop is called by the crop, the day and its number, such as 番茄-20270101-02. */
export async function nextBatchName(product: ProductId, name: string): Promise<string> {
  const sequence = await fetchResult(loadBatchSequence, { pid: product })
  return [name, dateText().replaceAll('-', ''), String(sequence).padStart(2, '0')].join('-')
}
