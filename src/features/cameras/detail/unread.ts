import { computed, ref } from 'vue'
import { storage } from '@/runtime/phone/storage'
import type { CameraAlert } from '../operations'

/** How many of a camera's alerts, the latest first, are newer than those that were read on this phone. */
export function useUnread(deviceId: string, alerts: () => CameraAlert[]) {
  const key = `readAlerts${deviceId}`
  const readUntil = ref(String(storage.get(key)))
  const unread = computed(() => alerts().filter(({ createTime }) => createTime > readUntil.value).length)

  function markRead() {
    readUntil.value = alerts()[0]?.createTime ?? readUntil.value
    storage.set(key, readUntil.value)
  }
  return { unread, markRead }
}
