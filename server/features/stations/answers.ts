/*
 * Lists a user's field stations and checks the code of one that is to be bound. The list goes
 * through own; the check has to go through shared, because a free station has no user yet.
 */
import { eq, type InferSelectModel } from 'drizzle-orm'
import { checkFieldStationCode, listFieldStations, type FieldStation } from '../../../src/features/stations/operations'
import { answer, Refusal } from '../../answer'
import { own, shared } from '../../own'
import { readingsOf } from './readings'
import { fieldStations } from './tables'

export const answers = [
  answer(listFieldStations, async ({ user, db }) => {
    const stations = await own(db, user, fieldStations).list().orderBy(fieldStations.id)
    return stations.map(asFieldStation)
  }),

  answer(checkFieldStationCode, async ({ fields, db }) => {
    const [station] = await shared(db).select().from(fieldStations).where(eq(fieldStations.code, fields.equipmentCode))
    if (!station) throw new Refusal(0, '没有找到这台设备，请核对设备码')
    // A station with any user counts as taken, even if it is the one who asks.
    if (station.userId) throw new Refusal(0, '该设备已被绑定')
    return ''
  }),
]

/**
 * Stored columns are renamed for the app, and the readings, worked out from the id, are spread in
 * last.
 */
const asFieldStation = (station: InferSelectModel<typeof fieldStations>): FieldStation => ({
  id: station.id,
  device_id: station.code,
  device_name: station.name,
  field_address: station.address,
  field_plant_name: station.plantName,
  field_plant_id: station.plantId,
  field_yield: station.area,
  ...readingsOf(station.id),
})
