import { confirm } from '@/runtime/feedback/dialog'
import { whileLoading } from '@/runtime/feedback/toast'
import { openPage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { orSayWhy, succeeds } from '@/shell/orSayWhy'
import type { Wish } from '@/shell/wish'
import type { ListedOperation, PersonalStandard, PlantingStandard, ProductId, StandardStage } from '../operations'
import { deleteFarmOperation, saveStandardHeader } from './operations'

/** A crop of the user's own, as the editors show it. */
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

/** Work that a standard asks for in a stage; without any, the editor adds some. */
export const openFarmWorkEditor = (
  { productid: product, ...crop }: EditedProduct,
  biaozhunid: number | string,
  { lid: lifiid }: StandardStage,
  work?: ListedOperation,
) =>
  openPage('/pages/plant/plantWizard/Published', {
    ...{ product, biaozhunid, lifiid, ...crop },
    ...(work && { state: 'info', rid: work.rid }),
  })

/**
 * Stores what a standard is called and written for, "add" as a new one, and gives its id. Nothing where that failed; the
 * user has read why.
 */
export function saveHeader(sid: number | string, header: PlantingStandard, productid: ProductId, wish: Wish) {
  const { sname: name, stype: type, stypeid: typeid, setype: envirtype, setypeid: envirtypeid } = header
  const caozuoType = sid === 'add' ? '1' : '2'
  const fields = { sid, caozuoType, type, typeid, envirtype, envirtypeid, name, productid } as const
  return orSayWhy(fetchResult(saveStandardHeader, fields, wish))
}

/** Asks first. Whether it is gone. */
export async function deleteFarmWork({ productid }: EditedProduct, { rid }: ListedOperation, wish: Wish) {
  if (!(await confirm({ title: '小提示', text: '是否要删除此农事操作' }))) return false
  const send = () => fetchResult(deleteFarmOperation, { productid, rid }, wish)
  return succeeds(whileLoading('请稍后', send, { mask: true }))
}
