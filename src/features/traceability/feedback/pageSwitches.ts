import { reactive } from 'vue'
import { toast } from '@/runtime/feedback/toast'
import { ask } from '@/shell/ask'
import { saveTracePageSettings, type TracePageSettings } from './operations'

/**
 * Switches that are saved as they are turned, the latest state at a time. What couldn't be saved goes back to what the
 * servers have.
 */
export function usePageSwitches(stored: TracePageSettings) {
  const shown = reactive({ ...stored })
  let isSaving = false

  async function turn(name: keyof TracePageSettings, isOn: boolean) {
    shown[name] = isOn ? 0 : 1
    if (isSaving) return
    isSaving = true
    while (JSON.stringify(shown) !== JSON.stringify(stored)) {
      const sent = { ...shown }
      const reply = await ask(saveTracePageSettings, sent).catch(() => undefined)
      if (reply?.data.code === 1) stored = sent
      else {
        Object.assign(shown, stored)
        toast(reply?.data.msg || '网络请求失败')
      }
    }
    isSaving = false
  }

  return { shown, turn }
}
