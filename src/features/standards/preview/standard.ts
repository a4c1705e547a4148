import { useRecord } from '@/components/record/record'
import { fetchResult } from '@/shell/ask'
import { getCloudStandardDetail, loadPersonalStandard } from '../operations'

/** Where standards come from, as pages pass it on. */
export const source = { cloud: 0, personal: 1, expert: 2 } as const

/** Which standard a page shows; a copy that the user makes takes its place. */
export interface ShownStandard {
  sid: number | string
  product_type: number
}

/** A standard as it is whenever the page shows: an editor above may have changed it. */
export function useStandard(shown: ShownStandard) {
  async function load() {
    const { sid, product_type: from } = shown
    if (from === source.expert) return undefined
    const found = await (from === source.personal
      ? fetchResult(loadPersonalStandard, { standardid: sid })
      : fetchResult(getCloudStandardDetail, { sid }))
    return found?.[0]
  }
  return useRecord(load, { refreshOnShow: true })
}
