/*
 * Loads the offer named in the page's link.
 */
import { useRecord } from '@/components/record/record'
import { usePageQuery } from '@/runtime/pages/events'
import { fetchResult } from '@/shell/ask'
import { getSupplyDemandPost } from '../operations'

/** The offer that the page's link names. */
export function useOffer() {
  const { id = '', userid = '' } = usePageQuery()
  // An empty id, or one like "10a", sends no request and counts as no offer.
  return useRecord(async () =>
    /^\d+$/.test(id) ? fetchResult(getSupplyDemandPost, { uid: userid, qvDemendId: id }) : undefined,
  )
}
