import { createHash } from 'node:crypto'
import type { Dayjs } from 'dayjs'
import {
  cleanseAddress,
  getCurrentWeather,
  getWeatherForecast,
  type CurrentWeather,
  type ForecastDay,
} from '../../../src/features/stations/operations'
import { windFrom } from '../../../src/features/stations/readings'
import { dateText, shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { degrees } from '../../fields'
import { askOutside } from '../../outsideServices'
import { countyIn, findRegion } from '../../phone/regions'
import { skyAt, type Sky } from '../../weatherModel'

const weather = '/s6/weather'

export const weatherHandlers = [
  handle(cleanseAddress, async ({ fields: { address } }) => {
    const call = { path: '/api', method: 'POST', fields: (key: string) => signed(address, key) } as const
    return (await askOutside('address', call)) ?? { data: districtIn(address) }
  }),

  handle(getCurrentWeather, async ({ fields: { location } }) => {
    const call = { path: `${weather}/now`, fields: (key: string) => ({ location, key }) }
    return (await askOutside('weather', call)) ?? { HeWeather6: [{ now: weatherNow(location) }] }
  }),

  handle(getWeatherForecast, async ({ fields: { location } }) => {
    const call = { path: `${weather}/forecast`, fields: (key: string) => ({ location, key }) }
    return (await askOutside('weather', call)) ?? { HeWeather6: [{ daily_forecast: forecast(location) }] }
  }),
]

/** The key has two parts: the account, and what signs the request and is never sent. */
export function signed(address: string, key: string, now = Date.now()) {
  const [account = '', signingKey = ''] = key.split(':')
  const method = 'cloud.address.cleanse'
  const sign = createHash('md5').update(`${account}${method}${now}${signingKey}`).digest('hex')
  const data = JSON.stringify({ multimode: false, address, cleanTown: true })
  return { app_id: account, method, ts: String(now), data, sign }
}

export function districtIn(address: string) {
  const region = findRegion(address)
  return region ? [{ city: region.city, district: countyIn(address, region) ?? null }] : []
}

/** Phones name a place by its longitude and latitude, or by its district and city. */
function latitudeOf(location: string): number | undefined {
  const [, latitude] = /^-?[\d.]+,(-?[\d.]+)$/.exec(location) ?? []
  return latitude === undefined ? findRegion(location)?.latitude : (degrees(latitude) ?? undefined)
}

function weatherNow(location: string): CurrentWeather {
  const sky = skyAt(new Date(), latitudeOf(location))
  const [code, text] = conditionOf([sky])
  return { tmp: Math.round(sky.temperature), cond_code: code, cond_txt: text }
}

const forecast = (location: string) => {
  const latitude = latitudeOf(location)
  return Array.from({ length: 7 }, (_, index) => forecastFor(shanghai().startOf('day').add(index, 'day'), latitude))
}

function forecastFor(day: Dayjs, latitude?: number): ForecastDay {
  const hours = Array.from({ length: 24 }, (_, hour) => skyAt(day.add(hour, 'hour').toDate(), latitude))
  const mean = (reading: keyof Sky) => hours.reduce((sum, sky) => sum + sky[reading], 0) / hours.length
  const temperatures = hours.map(({ temperature }) => temperature)
  const [code, text] = conditionOf(hours.slice(7, 19))
  const wind = Math.max(...hours.map(({ wind }) => wind))
  return {
    date: dateText(day),
    cond_code_d: code,
    cond_txt_d: text,
    tmp_max: Math.round(Math.max(...temperatures)),
    tmp_min: Math.round(Math.min(...temperatures)),
    vis: Math.round(25 - 16 * mean('clouds')),
    wind_sc: windScale.findLastIndex((from) => wind >= from),
    wind_dir: windFrom((Math.round(mean('windFrom') / 22.5) + 15) % 16),
    hum: Math.round(mean('humidity')),
    pres: Math.round(mean('pressure')),
  }
}

/** From how many m/s on each force blows. */
const windScale = [0, 0.3, 1.6, 3.4, 5.5, 8, 10.8, 13.9, 17.2]

/** The code and name of what people would say of a few hours. */
function conditionOf(skies: Sky[]): [code: number, text: string] {
  const mean = (reading: keyof Sky) => skies.reduce((sum, sky) => sum + sky[reading], 0) / skies.length
  if (mean('rain') > 0) return mean('temperature') < 3 ? [400, '小雪'] : [305, '小雨']
  const clouds = mean('clouds')
  if (clouds > 0.7) return [104, '阴']
  return clouds > 0.25 ? [101, '多云'] : [100, '晴']
}
