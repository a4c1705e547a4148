import { onScopeDispose } from 'vue'

/** Calls back whenever the phone loses its network or finds it again, for as long as the caller lives. */
export function onNetworkChange(listener: (online: boolean) => void) {
  const told = () => listener(navigator.onLine)
  window.addEventListener('online', told)
  window.addEventListener('offline', told)
  onScopeDispose(() => {
    window.removeEventListener('online', told)
    window.removeEventListener('offline', told)
  })
}
