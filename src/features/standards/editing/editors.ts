import { useChanges } from '@/components/form/changes'
import { confirm } from '@/runtime/feedback/dialog'
import { whileLoading } from '@/runtime/feedback/toast'
import { useKeptEdits } from '@/runtime/pages/kept'
import { openPage } from '@/runtime/pages/stack'
import { fetchResult } from '@/shell/ask'
import { orSayWhy, succeeds } from '@/shell/orSayWhy'
import { useIdempotencyKey, type IdempotencyKey } from '@/shell/idempotencyKey'
import type { ListedOperation, PersonalStandard, PlantingStandard, ProductId, StandardStage } from '../operations'
import { deleteFarmOperation, saveStandardHeader, type StandardHeader } from './operations'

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
    product,
    biaozhunid,
    lifiid,
    ...crop,
    ...(work && { state: 'info', rid: work.rid }),
  })

/** What the calling page shows and edits of a standard's header: what it is called and written for. */
export function useHeader() {
  const idempotencyKey = useIdempotencyKey()
  const header = useKeptEdits<PlantingStandard>('header')
  const changes = useChanges<StandardHeader>('header')

  function show(standard: PlantingStandard | undefined) {
    header.value = standard
    if (standard) changes.begin(headerOf(standard))
  }

  /** Stores it, "add" as a new one, and gives the standard's id. Nothing where that failed; the user has read why. */
  function save(sid: number | string, productid: ProductId) {
    const isNew = sid === 'add'
    const fields = headerOf(header.value!)
    const sent = { sid, productid, caozuoType: isNew ? '1' : '2', ...(isNew ? fields : changes.in(fields)) } as const
    return orSayWhy(fetchResult(saveStandardHeader, sent, idempotencyKey))
  }

  return { header, show, save }
}

const headerOf = ({ sname: name, stype, stypeid, setype, setypeid }: PlantingStandard): StandardHeader => ({
  name,
  type: stype,
  typeid: stypeid,
  envirtype: setype,
  envirtypeid: setypeid,
})

/** Asks first. Whether it is gone. */
export async function deleteFarmWork(
  { productid }: EditedProduct,
  { rid }: ListedOperation,
  idempotencyKey: IdempotencyKey,
) {
  if (!(await confirm({ title: '小提示', text: '是否要删除此农事操作' }))) return false
  const send = () => fetchResult(deleteFarmOperation, { productid, rid }, idempotencyKey)
  return succeeds(whileLoading('请稍后', send, { mask: true }))
}
