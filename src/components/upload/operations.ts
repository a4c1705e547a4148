import { personalOperation } from '@/shell/operation'

/** Keeps one picture; the reply holds the name under which it is found again. */
export const uploadImage = personalOperation<{ file: File }, { result: string }>({
  server: 'app',
  path: '/util/api',
  key: 100,
  user: 'uid',
  method: 'POST',
  untimed: true,
  changes: 'upload',
})
