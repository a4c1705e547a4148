import { bareOperation, personalOperation } from '@/shell/operation'

/** A greenhouse that was made for a controller which then couldn't be bound. */
export interface WaitingGreenhouse {
  id: number
  name: string
  crop: string
  address: string
}

/** What the registration service knows of a controller; passed on unchanged when the controller is bound. */
export interface ControllerRegistration {
  /** The code printed on it. */
  did: string
  /** The greenhouse of the user's in which it stands already. */
  ghid?: number
  gh_name?: string
  /** The one that still waits for it. */
  waiting?: WaitingGreenhouse
  [field: string]: unknown
}

/** Looks a controller up by the code printed on it, as "<code>.json". Refuses an unknown code and another user's controller. */
export const fetchControllerRegistration = bareOperation<{ file: string }, ControllerRegistration>({
  server: 'registration',
  path: '/api/wlw/json/:file',
})

/** Puts a controller into a greenhouse, where it stays. */
export const bindGreenhouseController = personalOperation<{ did: string; ghid: number | string }, string>({
  server: 'iot',
  path: '/iotIndex/api',
  untimed: true,
  key: 100201,
  user: 'uid',
  changes: 'repeatable',
})
