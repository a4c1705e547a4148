import type { LoadedRecord } from '@/components/record/record'
import { confirm } from '@/runtime/feedback/dialog'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast } from '@/runtime/feedback/toast'
import { fetchBare } from '@/shell/ask'
import { waitFor } from '@/shell/orSayWhy'
import { useIdempotencyKey } from '@/shell/idempotencyKey'
import { deletePlanting, finishPlanting, type Planting, type PlantingList } from '../operations'
import { allPlantings, isFinished } from '../plantingList'

/** The two ways in which a planting ends. Either takes it out of the list. */
export function useEndings(list: LoadedRecord<PlantingList>, onAnswer: () => unknown) {
  const idempotencyKey = useIdempotencyKey()
  const end = singleFlight(
    async (operation: typeof finishPlanting, planting: Planting, waiting: string, done: string) => {
      const reply = await waitFor(waiting, () => fetchBare(operation, { pid: planting.plant_id }, idempotencyKey))
      if (!reply) return
      onAnswer()
      if (reply.success !== 'error') {
        for (const plot of list.data?.landPlantList ?? []) {
          plot.plantList = plot.plantList.filter(({ plant_id }) => String(plant_id) !== String(planting.plant_id))
        }
        toast(done, { kind: 'success' })
      }
      // The figures follow; and what was refused may have ended on another phone, perhaps in the other way.
      await list.refresh()
      if (reply.success !== 'error') return
      const found = allPlantings(list.data ?? {}).find(({ plant_id }) => String(plant_id) === String(planting.plant_id))
      if (!found && operation === finishPlanting) toast('这个种植已在别处删除')
      if (found && isFinished(found) && operation === deletePlanting) toast('这个种植已经完成，不能删除')
    },
  )

  /** Nothing takes either back. */
  const isSure = ({ batch_name }: Planting, text: string) => confirm({ title: batch_name, text, confirmText: '确定' })

  async function finish(planting: Planting) {
    if (await isSure(planting, '确定要完成吗？完成后不能恢复')) {
      await end(finishPlanting, planting, '请稍后', '已完成该种植')
    }
  }

  async function remove(planting: Planting) {
    if (await isSure(planting, '确定要删除吗？')) await end(deletePlanting, planting, '正在删除', '成功删除')
  }
  return { finish, remove }
}
