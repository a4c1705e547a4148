import type { PersonalStandard, ProductId, StandardStage } from '@/features/standards/operations'
import { openPage } from '@/runtime/pages/stack'

/** The product to which a stage or a standard belongs, as its editor shows it. */
export interface EditedProduct {
  productid: ProductId
  name: string
  image: string
}

/** Without a stage, the editor adds one. */
export const openStageEditor = (product: EditedProduct, stage?: StandardStage) =>
  openPage('/pages/services/myplant/Thelifecycle/Thelifecycle', { state: stage?.lid ?? 'add', ...product })

/** Without a standard, the editor adds one. */
export function openStandardEditor(product: EditedProduct, standard?: Pick<PersonalStandard, 'sid'>) {
  const sid = standard?.sid ?? 'add'
  return openPage('/pages/services/myplant/Createastandard/Createastandard', { state: sid, sid, ...product })
}
