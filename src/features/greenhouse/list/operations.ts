import type { GreenhouseReading, GreenhouseRecord } from '../operations'
import { personalOperation } from '@/shell/operation'

/** A greenhouse in the list; the latest readings are there while its controller reports. */
export interface Greenhouse extends GreenhouseRecord, Partial<GreenhouseReading> {
  /** When its controller reported last; a controller that lost contact leaves this and no readings. */
  data_update_time?: string
}

/** Only a controller that reports brings readings along. */
export const isReporting = ({ asd }: Greenhouse) => asd !== undefined && asd !== null

export const hasController = ({ data_update_time }: Greenhouse) => Boolean(data_update_time)

export const listGreenhouses = personalOperation<object, { mapList: Greenhouse[] }>({
  server: 'iot',
  path: '/iotIndex/api',
  key: 1000,
  user: 'userId',
})

/** The same for the older list. */
export const listGreenhousesLegacy: typeof listGreenhouses = { ...listGreenhouses, key: 10 }
