import { onScopeDispose, ref } from 'vue'
import type { ShownStandard } from '@/features/standards/preview/standard'
import { confirm, tellUser } from '@/runtime/feedback/dialog'
import { toast } from '@/runtime/feedback/toast'
import { defineHandBack, useHandBack } from '@/runtime/pages/handBack'
import { goBack } from '@/runtime/pages/stack'
import { fetchBare } from '@/shell/ask'
import { orSayWhy } from '@/shell/orSayWhy'
import { $getUid } from '@/shell/user'
import { loadPlantingSchedule } from '../operations'
import { createPlanting, type CreatedPlanting } from './operations'
import type { PendingPlanting } from './pendingPlanting'

/** The planting that the wizard led to has begun. */
export const planted = defineHandBack<true>('planted')

export const creationFailed = '创建失败,请联系管理员'

/** For use in a page's setup: begins a planting, and says so once its schedule stands. */
export function useCreation() {
  const created = ref<CreatedPlanting>()
  const handBack = useHandBack(planted, { evenLate: true })
  let isLeft = false
  onScopeDispose(() => (isLeft = true))

  async function create(planting: PendingPlanting, { sid, product_type }: ShownStandard) {
    const planter = $getUid()
    const fields = {
      plant_type_id: planting.id,
      plant_name: planting.name,
      plant_standard_id: sid,
      massif_id: planting.did,
      massif_name: planting.dname,
      start_date: planting.date,
      plant_count: planting.plantCount,
      batch_name: planting.pname,
      product_type: product_type + 1,
    }
    const reply = await orSayWhy(fetchBare(createPlanting, fields, planting.idempotencyKey))
    if (!reply) return
    if (!reply.success) return toast(creationFailed)
    handBack(true)
    if (planter !== $getUid()) return
    if (isLeft) {
      const text = `${planting.name}种植已经创建，可以在种植列表中查看。`
      // The wizard is about to close, and would take along what stands over it alone.
      return void confirm({ text, cancelText: undefined, isOfApp: true })
    }
    if (await hasSchedule(reply.plant_id)) created.value = reply
    else if (!isLeft)
      void tellUser('种植已经创建，日程还在生成。稍后可以在种植列表中查看。').then(() => isLeft || goBack())
  }

  /** Asks every second for a minute, as long as the page is open; on a thin network each question takes its time. */
  async function hasSchedule(plant_id: number): Promise<boolean> {
    const deadline = Date.now() + 60_000
    while (Date.now() < deadline && !isLeft) {
      const reply = await fetchBare(loadPlantingSchedule, { plant_id }).catch(() => undefined)
      if (reply?.segmentedlist) return true
      await new Promise((resolve) => setTimeout(resolve, 1000))
    }
    return false
  }

  return { created, create }
}
