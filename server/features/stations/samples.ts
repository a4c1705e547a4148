/*
 * Holds one example request for each station operation imported here. They lean on the demo data:
 * its codes for a taken and a free station, and the ids 1 and 29 for a station and a package.
 */
import {
  bindFieldStation,
  checkFieldStationCode,
  cleanseAddress,
  getCurrentWeather,
  getFieldPackageStages,
  getFieldStationHistory,
  getWeatherForecast,
  listFieldPackages,
  listFieldStations,
  listFieldWarningRecords,
  listFieldWarningSettings,
  listStationsWithoutPackage,
  saveFieldWarningSetting,
  searchFieldStations,
  subscribeFieldPackage,
  updateFieldStation,
} from '../../../src/features/stations/operations'
import { shanghai } from '../../../src/shell/dates'
import { sample } from '../../sample'
import { sampleFieldStations } from './demo'
import { fieldWarningSettings } from './tables'

/**
 * Shared by binding and updating, and its address is also the one to be cleansed.
 */
const plot = {
  deviceName: '南坡梨园',
  fieldAddress: '山东省潍坊市寿光市孙家集街道',
  fieldPlantName: '梨',
  fieldPlantId: 3,
  fieldYield: 5,
}

/**
 * The fields for the history are a function, so that the day is taken when the sample is used and
 * not when the module loads. The check of a taken station names code 0, the code with which that
 * operation refuses.
 */
export const samples = [
  sample(listFieldStations, {}),
  sample(searchFieldStations, { deviceName: '葡萄' }),
  sample(checkFieldStationCode, { equipmentCode: sampleFieldStations.taken }, { code: 0 }),
  sample(bindFieldStation, { ...plot, deviceId: sampleFieldStations.free[0]!, ghLng: 118.7, ghLat: 36.8 }),
  sample(updateFieldStation, { ...plot, id: 1 }),
  sample(getFieldStationHistory, () => ({ fieldId: 1, dataUpdateTime: shanghai().format('MM-DD') })),
  sample(listFieldWarningRecords, { fieldId: 1, pageIndex: 1 }),
  sample(listFieldWarningSettings, { fieldId: 1 }),
  sample(saveFieldWarningSetting, { id: 1, warning_state: 1 }),
  sample(cleanseAddress, { address: plot.fieldAddress }, { isAlike: true }),
  sample(getCurrentWeather, { location: '寿光市' }, { isAlike: true }),
  sample(getWeatherForecast, { location: '寿光市' }, { isAlike: true }),
  sample(listFieldPackages, {}),
  sample(getFieldPackageStages, { listId: 29 }),
  sample(listStationsWithoutPackage, { setmealId: 29 }),
  sample(subscribeFieldPackage, { fieldId: 1, setmealId: 29, data: [] }),
]

/** Every station warns the whole day at first. */
export const published = [fieldWarningSettings.from, fieldWarningSettings.to]
