/*
 * Lists and searches a user's stations and rebuilds a day of their readings, then joins in the
 * handlers for packages, plots, warnings and weather. No history is queried here: the times are
 * computed, and readingsOf gives the values for each.
 */
import { sql } from 'drizzle-orm'
import {
  getFieldStationHistory,
  listFieldStations,
  searchFieldStations,
} from '../../../src/features/stations/operations'
import { dateTimeText, shanghai } from '../../../src/shell/dates'
import { handle } from '../../handler'
import { Refusal } from '../../refusal'
import { own } from '../../own'
import { holds } from '../../search'
import { packageHandlers } from './packageHandlers'
import { plotHandlers } from './plotHandlers'
import { readingsOf } from './readings'
import { asFieldStation } from './records'
import { fieldStations } from './tables'
import { warningHandlers } from './warningHandlers'
import { weatherHandlers } from './weatherHandlers'

export const handlers = [
  handle(listFieldStations, async ({ user, db }) => {
    const stations = await own(db, user, fieldStations).list().orderBy(fieldStations.id)
    return stations.map(asFieldStation)
  }),

  handle(searchFieldStations, async ({ fields, user, db }) => {
    const whereNamed = holds(fields.deviceName.trim())(sql`${fieldStations.name}`)
    const stations = await own(db, user, fieldStations).list(whereNamed).orderBy(fieldStations.id)
    return stations.map(asFieldStation)
  }),

  handle(getFieldStationHistory, async ({ fields, user, db }) => {
    const station = await own(db, user, fieldStations).get(fields.fieldId)
    // Tries today and the six days before it. The request names only month and day, which is
    // enough because seven days in a row never share one.
    const day = Array.from({ length: 7 }, (_, age) => shanghai().startOf('day').subtract(age, 'day')).find(
      (day) => day.format('MM-DD') === fields.dataUpdateTime,
    )
    if (!day) throw new Refusal(0, '只能查看最近七天')
    // Half-hour steps from midnight: place 3 is 90 minutes, or 01:30, and place 47 is 23:30.
    const halfHours = Array.from({ length: 48 }, (_, place) => day.add(place * 30, 'minute').toDate())
    // Leaves out times still to come and those before the station was bound. Without a binding
    // date, a time is compared with itself and passes.
    const measured = halfHours.filter((time) => time <= new Date() && time >= (station.boundAt ?? time))
    return {
      dateSelect: measured.map((time) => ({
        data_update_time: dateTimeText(time),
        json_data: readingsOf(station, time),
      })),
    }
  }),

  ...packageHandlers,
  ...plotHandlers,
  ...warningHandlers,
  ...weatherHandlers,
]
