import { openOperation, personalBareOperation, personalOperation } from '@/shell/operation'

const field = { server: 'field', path: '', untimed: true } as const
const posted = { ...field, method: 'POST' } as const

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
  field_yield: number | string
  /** Where it stands; missing where that was never chosen. */
  longitude?: number | null
  latitude?: number | null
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

export const listFieldStations = personalOperation<object, FieldStation[]>({ ...field, key: 6000, user: 'userId' })

/** Those of the user's stations whose names hold a text. */
export const searchFieldStations = personalOperation<{ deviceName: string }, FieldStation[]>({
  ...field,
  key: 6001,
  user: 'userId',
})

/** Code 0 refuses a station code, with the reason; with any other the station can be bound. */
export const checkFieldStationCode = openOperation<{ equipmentCode: string }, string>({ ...posted, key: 601 })

/** What the user says of a station's plot. */
export interface PlotFields {
  deviceName: string
  fieldAddress: string
  fieldPlantName: string
  fieldPlantId: number
  /** In mu. */
  fieldYield: number | string
}

/** Belongs to the address, and is sent with it. */
export interface PlotPosition {
  ghLng: number
  ghLat: number
}

export const bindFieldStation = personalOperation<PlotFields & PlotPosition & { deviceId: string }, string>({
  ...posted,
  key: 60,
  user: 'userId',
  changes: 'once',
})

/** What isn't sent stays as it is. Code 0 refuses, with the reason as the result. */
export const updateFieldStation = personalOperation<Partial<PlotFields & PlotPosition> & { id: number }, string>({
  ...posted,
  key: 602,
  changes: 'repeatable',
})

export interface HistoryEntry {
  data_update_time: string
  json_data: Pick<FieldStation, 'awd' | 'asd' | 'phws' | 'phqy'>
}

/** A day of the last week, as "12-28". */
export const getFieldStationHistory = personalOperation<
  { fieldId: number; dataUpdateTime: string },
  { dateSelect: HistoryEntry[] }
>({ ...posted, key: 600010 })

/** Something that a station warned of. */
export interface FieldWarningRecord {
  create_time: string
  update_time: string
  /** What was measured, such as "空气温度". */
  setmeal_name: string
  content: string
  deviceName: string
}

/** Those of all the user's stations, unless one is named; the newest first. */
export const listFieldWarningRecords = personalOperation<{ fieldId?: number; pageIndex: number }, FieldWarningRecord[]>(
  {
    ...posted,
    key: 600020,
    user: 'userId',
  },
)

export interface FieldWarningSetting {
  id: number
  /** Such as "空气温度提醒". */
  warning_settings_name: string
  /** 0 is on, 1 off. */
  warning_state: number
  /** 0 warns above the value, 1 below. */
  high_low: number
  warning_value: number
  /** When it warns in the course of a day, as "08:00:00". */
  start_time: string
  end_time: string
}

export const listFieldWarningSettings = personalOperation<{ fieldId: number }, FieldWarningSetting[]>({
  ...posted,
  key: 600021,
})

/** Either switches a warning, or says when it warns. */
export const saveFieldWarningSetting = personalOperation<
  { id: number } & Partial<Omit<FieldWarningSetting, 'id' | 'warning_settings_name'>>,
  string
>({ ...posted, key: 600022, changes: 'repeatable' })

/** What suits a crop in each of its stages. */
export interface FieldPackage {
  id: number
  title: string
  /** Below the address of the fixed pictures. */
  img: string
  plant_name: string
}

export type PackageReading = 'awd' | 'asd' | 'lwd' | 'lsd' | 'sun' | 'phws' | 'phyl' | 'phqy' | 'co2' | 'ph' | 'ddv'

/** A stage with the suitable (sh) and the warning (warn) range of each reading; -99 is none. */
export type FieldPackageStage = {
  id: number
  product_name: string
  product_life: string
} & Record<`${'sh' | 'warn'}_${PackageReading}_${'max' | 'min'}`, number | string>

export const listFieldPackages = openOperation<object, FieldPackage[]>({ ...posted, key: 600032 })

export const getFieldPackageStages = openOperation<{ listId: number }, FieldPackageStage[]>({ ...field, key: 600034 })

export const listStationsWithoutPackage = personalOperation<{ setmealId: number }, FieldStation[]>({
  ...posted,
  key: 600033,
  user: 'userId',
})

/** The result says what came of it, whatever the code. */
export const subscribeFieldPackage = personalOperation<
  { fieldId: number; setmealId: number; data: { fieldId: number; userId: string; setmealId: number }[] },
  string
>({ ...posted, key: 600031, user: 'userId', changes: 'once' })

/** Finds the district and city in an address as people write it. */
export const cleanseAddress = personalBareOperation<
  { address: string },
  { data: { district?: string | null; city?: string | null }[] }
>({ server: 'address', path: '/api', method: 'POST', untimed: true })

export interface CurrentWeather {
  tmp: number | string
  cond_code: number | string
  cond_txt: string
}

export interface ForecastDay {
  date: string
  cond_code_d: number | string
  cond_txt_d: string
  tmp_max: number | string
  tmp_min: number | string
  /** How far one sees, in km. */
  vis: number | string
  /** On the wind scale. */
  wind_sc: number | string
  wind_dir: string
  hum: number | string
  pres: number | string
}

const weather = { server: 'weather', untimed: true } as const

export const getCurrentWeather = personalBareOperation<
  { location: string },
  { HeWeather6?: { now?: CurrentWeather }[] }
>({ ...weather, path: '/s6/weather/now' })

export const getWeatherForecast = personalBareOperation<
  { location: string },
  { HeWeather6?: { daily_forecast?: ForecastDay[] }[] }
>({ ...weather, path: '/s6/weather/forecast' })
