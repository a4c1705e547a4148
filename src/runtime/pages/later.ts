import { usePage } from './events'
import { currentPage } from './openPages'

/** Lets the calling page do something after a while, such as leave once its last words are read, if it's still shown. */
export function useLater() {
  const page = usePage()
  return (wait: number, act: () => unknown) =>
    void setTimeout(() => {
      if (currentPage() === page) void act()
    }, wait)
}
