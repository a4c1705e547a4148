import type { GreenhouseReading, GreenhouseRecord } from '@/features/greenhouse/operations'
import { bareOperation, personalOperation } from '@/shell/operation'

/** A greenhouse in the list; the latest readings are there while its controller reports. */
export interface Greenhouse extends GreenhouseRecord, Partial<GreenhouseReading> {
  /** When its controller reported last; a controller that lost contact leaves this and no readings. */
  data_update_time?: string
}

/** Only a controller that reports brings readings along. */
export const isReporting = ({ asd }: Greenhouse) => asd !== undefined && asd !== null

export const listGreenhouses = personalOperation<object, { mapList: Greenhouse[] }>({
  server: 'iot',
  path: '/iotIndex/api',
  key: 1000,
  user: 'userId',
})

/** What the registration service knows of a controller; passed on unchanged when the controller is bound. */
export type ControllerRegistration = Record<string, unknown>

/** Looks a controller up by the code printed on it, as "<code>.json". An unknown code is answered with 404. */
export const fetchControllerRegistration = bareOperation<{ file: string }, ControllerRegistration>({
  server: 'registration',
  path: '/api/wlw/json/:file',
})
