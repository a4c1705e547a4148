/*
 * Leads a user from a crop without a standard to the page where they can write one. After they
 * agree, and sign in if need be, their own copy of the crop is looked up or made, and its page
 * opens.
 */
import { confirm } from '@/runtime/feedback/dialog'
import { openPage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { asUser } from '@/shell/asUser'
import { waitFor } from '@/shell/orSayWhy'
import type { IdempotencyKey } from '@/shell/idempotencyKey'
import { copyCatalogueProduct, findPersonalStandardsByCatalogueProduct, type Crop } from '../operations'

/** There are standards for few crops. For the others, users can write their own. */
export async function offerOwnStandard(crop: Crop, idempotencyKey: IdempotencyKey) {
  const question = {
    title: `云端还没有${crop.NAME}的种植标准`,
    text: '您可以自己写一份：添加生命周期，再添加标准。写好后，它在这里的“常用”中。',
    confirmText: '去添加',
  }
  // Asked before signing in, so a guest who declines never sees the login.
  if (await confirm(question)) await asUser(() => writeOwnStandard(crop, idempotencyKey))
}

async function writeOwnStandard({ product_id: productid }: Crop, idempotencyKey: IdempotencyKey) {
  const prodcutId = await waitFor('加载中', () => findOrCopy(productid, idempotencyKey))
  // Without an id, as after a failed request, the picker stays open.
  if (prodcutId) await openPage('/pages/services/myplant/standardFruit/standardFruit', { prodcutId })
}

async function findOrCopy(productid: Crop['product_id'], idempotencyKey: IdempotencyKey): Promise<number | undefined> {
  // Looked up first, because copying a crop that the user already has is answered with code 2
  // instead of a new copy.
  const kept = await fetchResult(findPersonalStandardsByCatalogueProduct, { ref_productid: productid })
  if (kept) return kept.product_id
  return (await fetchResult(copyCatalogueProduct, { productid, standardname: ' ' }, idempotencyKey))?.productid
}
