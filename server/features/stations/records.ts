/*
 * Turns a stored station into the shape that the pages receive. The readings are not stored: they
 * are worked out on each call, for the last full ten minutes before now.
 */
import type { InferSelectModel } from 'drizzle-orm'
import type { FieldStation } from '../../../src/features/stations/operations'
import { readingsOf } from './readings'
import type { fieldStations } from './tables'

export const asFieldStation = (station: InferSelectModel<typeof fieldStations>): FieldStation => ({
  id: station.id,
  device_id: station.code,
  device_name: station.name,
  field_address: station.address,
  field_plant_name: station.plantName,
  field_plant_id: station.plantId,
  field_yield: station.area,
  longitude: station.longitude,
  latitude: station.latitude,
  ...readingsOf(station),
})
