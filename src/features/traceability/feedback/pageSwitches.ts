import { reactive } from 'vue'
import { useRecord } from '@/components/record/record'
import { singleFlight } from '@/runtime/feedback/singleFlight'
import { toast } from '@/runtime/feedback/toast'
import { ask, fetchResult } from '@/shell/ask'
import { getTracePageSettings, saveTracePageSettings, type TracePageSettings } from './operations'

/**
 * Switches that are saved as they are turned. A grower trusts them with a phone number, so they never show a guess:
 * after a save without an answer the servers are asked what buyers see, and what differs is sent once more.
 */
export function usePageSwitches() {
  const settings = useRecord(async () => (await fetchResult(getTracePageSettings))?.tracecode_leaving_message_config, {
    refreshOnShow: true,
  })
  /** What the user wants, until the servers have it. */
  const wanted = reactive<Partial<TracePageSettings>>({})

  const isOn = (name: keyof TracePageSettings) => Number(wanted[name] ?? settings.data?.[name]) === 0

  function turn(name: keyof TracePageSettings, isOn: boolean) {
    wanted[name] = isOn ? 0 : 1
    void save()
  }

  const save = singleFlight(async () => {
    for (let failures = 0; Object.keys(wanted).length;) {
      const sent = { ...wanted }
      const reply = await ask(saveTracePageSettings, sent).catch(() => undefined)
      const isSaved = reply?.data.code === 1
      if (isSaved) settle(Object.assign(settings.data!, sent))
      await settings.refresh()
      if (isSaved) continue

      if (settings.state === 'failed') {
        // It is unknown whether the change was saved, so the switches are hidden until the servers can be reached.
        settings.data = undefined
        settle(wanted)
      } else settle(settings.data!)
      if (Object.keys(wanted).length && ++failures === 2) {
        toast(reply?.data.msg || '网络请求失败')
        settle(wanted)
      }
    }
  })

  /** Forgets what is wanted as far as it is so. */
  function settle(held: Partial<TracePageSettings>) {
    for (const name of Object.keys(wanted) as (keyof TracePageSettings)[]) {
      if (Number(held[name]) === wanted[name]) delete wanted[name]
    }
  }

  return { settings, isOn, turn }
}
