/*
 * Finishes or deletes a planting from the list. Both ask the farmer first and then go through one
 * shared request, which takes the planting out of the loaded list at once and then refreshes the
 * list. That refresh also explains a refusal, by showing whether the planting is gone or finished
 * by now.
 */
import type { LoadedRecord } from '@/components/record/record'
import { confirm } from '@/runtime/feedback/dialog'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast } from '@/runtime/feedback/toast'
import { fetchBare } from '@/shell/ask'
import { waitFor } from '@/shell/orSayWhy'
import { useIdempotencyKey } from '@/shell/idempotencyKey'
import {
  deletePlanting,
  finishPlanting,
  loadPlantingSchedule,
  type Planting,
  type PlantingList,
  type PlantingSchedule,
} from '../operations'
import { allPlantings, isFinished } from '../plantingList'

/** The two ways in which a planting ends. Either takes it out of the list. */
export function useEndings(list: LoadedRecord<PlantingList>, onAnswer: () => unknown) {
  const idempotencyKey = useIdempotencyKey()
  // Finishing and deleting share this one flight, so a second tap can't start the other while one
  // is under way.
  const end = singleFlight(
    async (operation: typeof finishPlanting, planting: Planting, waiting: string, done: string) => {
      const reply = await waitFor(waiting, () => fetchBare(operation, { pid: planting.plant_id }, idempotencyKey))
      if (!reply) return
      // Called for a refusal as well, but not when no reply came: then the planting stays at hand
      // for another try.
      onAnswer()
      if (reply.success !== 'error') {
        for (const plot of list.data?.landPlantList ?? []) {
          // An id may be a number or a text, so both sides are compared as text; 12 and "12" are
          // the same planting.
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
    // The question counts open tasks, so the schedule is loaded anew for it. If that fails,
    // nothing is asked or finished.
    const load = () => fetchBare(loadPlantingSchedule, { plant_id: planting.plant_id })
    const loaded = await waitFor('请稍后', load)
    if (loaded && (await isSure(planting, consequencesOf(loaded.segmentedlist)))) {
      await end(finishPlanting, planting, '请稍后', '已完成该种植')
    }
  }

  async function remove(planting: Planting) {
    if (await isSure(planting, '确定要删除吗？')) await end(deletePlanting, planting, '正在删除', '成功删除')
  }
  return { finish, remove }
}

/** Buyers read of the work that was signed off, and without any there are no trace codes. */
function consequencesOf(schedule: PlantingSchedule | null): string {
  // With 2 tasks open and none signed off, the text warns of the 2, then of the missing trace
  // codes, then asks. Without a schedule just the question remains.
  const question = '确定要完成吗？完成后不能恢复'
  if (!schedule) return question
  const { lifelist, finish_task_num, goes_on } = schedule
  const open = lifelist
    .flatMap(({ tasklist }) => tasklist)
    .filter(({ task_status }) => Number(task_status) === 0).length
  const unsigned = open ? `还有${open}项农事没有签做，完成后不能再补签。` : ''
  const untraceable = finish_task_num ? '' : '一项农事都没签做，这一批就不能激活追溯码。'
  const perennial = goes_on ? '采收期过后，这里会自动接着安排明年的农事；现在完成，就不再安排。' : ''
  return `${unsigned}${untraceable}${perennial}${question}`
}
