import { openOperation, personalOperation } from '@/shell/operation'

/** A 青畴 field station with its latest readings. */
export interface FieldStation {
  id: number
  /** The code printed on it. */
  device_id: string
  device_name: string
  field_address: string
  field_plant_name: string
  field_plant_id: number
  /** The plot's area in mu, whatever the name says. */
  field_yield: number
  /** Air temperature in ℃, air humidity in %. */
  awd: number
  asd: number
  /** Wind direction, 0 to 15, and speed in m/s. */
  phwd: number
  phws: number
  /** Rain in mm/min, air pressure in hPa. */
  phyl: number
  phqy: number
}

export const listFieldStations = personalOperation<object, FieldStation[]>({
  server: 'field',
  path: '',
  key: 6000,
  user: 'userId',
  untimed: true,
})

/** Code 0 refuses a station code, with the reason; with any other the station can be bound. */
export const checkFieldStationCode = openOperation<{ equipmentCode: string }, string>({
  server: 'field',
  path: '',
  key: 601,
  method: 'POST',
  untimed: true,
})
