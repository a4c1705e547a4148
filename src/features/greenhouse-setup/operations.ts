import type { ProductId } from '@/features/standards/operations'
import type { GreenhouseReading, GreenhouseRecord } from '@/features/greenhouse/operations'
import { bareOperation, personalBareOperation, personalOperation } from '@/shell/operation'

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

/** What the registration service knows of a controller; passed on unchanged when the controller is bound. */
export interface ControllerRegistration {
  /** The code printed on it. */
  did: string
  /** The greenhouse of the user's in which it stands already. */
  ghid?: number
  gh_name?: string
  [field: string]: unknown
}

/** Looks a controller up by the code printed on it, as "<code>.json". Refuses what doesn't exist or is somebody else's. */
export const fetchControllerRegistration = bareOperation<{ file: string }, ControllerRegistration>({
  server: 'registration',
  path: '/api/wlw/json/:file',
})

/** A greenhouse as its owner describes it. */
export interface NewGreenhouse {
  ghname: string
  /** A name in the cloud picture store. */
  ghimg: string
  ghaddress: string
  ghlng: number | ''
  ghLat: number | ''
  /** The crop's name and its id in the catalogue. */
  selectProduct: string
  selectProductId: ProductId
  /** The code of the controller for which it is made. Until that is bound, another one made for it corrects this one. */
  did?: string
}

const index = { server: 'iot', path: '/iotIndex/api', untimed: true } as const

/** Gives the new greenhouse's id. */
export const createGreenhouse = personalOperation<
  NewGreenhouse & { ghstate: 1; ghdatastate: '0'; ghisauto: 0 },
  number
>({ ...index, key: '100101', user: 'userId', method: 'POST', changes: 'correctable' })

/** Puts a controller into a greenhouse, where it stays. */
export const bindGreenhouseController = personalOperation<{ did: string; ghid: number | string }, string>({
  ...index,
  key: 100201,
  user: 'uid',
  changes: 'repeatable',
})

/** Finds where an address is. */
export const geocodeAddress = personalBareOperation<
  { address: string; output: 'json' },
  { result?: { location: { lng: number; lat: number } } | '' }
>({ server: 'geocoder', path: '/geocoder', untimed: true })

/** Refuses with 3 what can't be bound, and with 902 what somebody else has bound. */
export const bindFertigationMachine = personalOperation<
  { device_id: string; greenhouse_id: string; url_config: ''; equipment_name: string },
  string
>({ server: 'iot', path: '/integration/api', key: 5001, user: 'user_id', untimed: true, changes: 'repeatable' })
