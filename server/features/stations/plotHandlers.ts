/*
 * Checks a station's code, binds the station to a user and changes its plot. Checking and binding
 * share findBindable, which lets through a free station or the user's own. Binding first claims
 * the station, then writes the plot, so a repeated request ends in the same state as the first.
 */
import { and, eq, isNull } from 'drizzle-orm'
import { deviceCode } from '../../../src/features/devices/deviceCode'
import { nineCrops } from '../../../src/features/standards/nineCrops'
import {
  bindFieldStation,
  checkFieldStationCode,
  updateFieldStation,
  type PlotFields,
} from '../../../src/features/stations/operations'
import { handle, type OperationRequest, type Received } from '../../handler'
import { amount, degrees, limited, overStored } from '../../fields'
import { Outcome, Refusal, SpokenRefusal } from '../../refusal'
import { own, shared } from '../../own'
import { findDevice } from '../devices/findDevice'
import { fieldStations } from './tables'
import { startWarnings } from './warnings'

export const plotHandlers = [
  handle(checkFieldStationCode, async (request) => {
    const station = await findBindable(request, request.fields.equipmentCode)
    // A station with a user gets past findBindable only if that user is the one asking.
    if (station.userId) throw new Refusal(0, '这台设备已经是您的了')
    return ''
  }),

  handle(bindFieldStation, async (request) => {
    const { fields, user, db } = request
    const plot = readPlot(fields)
    if (!plot.address) throw new Refusal(0, '请选择地址')
    const { id } = await findBindable(request, fields.deviceId)
    const now = new Date()
    // Of two who scan the same station at once, one is told that it is taken.
    const [isNew] = await shared(db)
      .update(fieldStations)
      .set({ userId: user, boundAt: now, warnedUntil: now })
      .where(and(eq(fieldStations.id, id), isNull(fieldStations.userId)))
      .returning()
    // A repeated request claims no row and skips this. The settings have no unique key on station
    // and reading, so a second run would give the station ten rows in place of five.
    if (isNew) await startWarnings(db, id, now)
    // This runs for a repeat as well, so the plot sent last is the one that is kept.
    await own(db, user, fieldStations).update(id, { ...plot, ...positionIn(fields) }, taken)
    return ''
  }),

  handle(updateFieldStation, async ({ fields, user, db }) => {
    const mine = own(db, user, fieldStations)
    // The row is locked because the values read here are merged with the sent ones and written
    // back.
    const [station] = await mine.list(fields.id).for('update')
    if (!station) throw new SpokenRefusal(0, '没有找到这台设备')
    const stored = {
      deviceName: station.name,
      fieldAddress: station.address,
      fieldPlantName: station.plantName,
      fieldPlantId: station.plantId,
      fieldYield: station.area,
    }
    // Coordinates belong to an address: a request without one leaves the stored position as it is.
    const position = fields.fieldAddress ? positionIn(fields) : {}
    await mine.update(station.id, { ...readPlot(overStored(stored, fields)), ...position })
    return ''
  }),
]

/**
 * Serves both the search and the later write, since another user can claim the station between the
 * two.
 */
const taken = '该设备已被绑定'
const wrongArea = new SpokenRefusal(0, '地块面积请填大于0的亩数')

/** A station that is free, or that the user has bound already: the reply may have been lost. */
const findBindable = (request: Pick<OperationRequest<object, boolean>, 'user' | 'client' | 'db'>, code: string) =>
  findDevice(request, '青畴田间气象站', deviceCode(code), async () => {
    const [station] = await shared(request.db)
      .select()
      .from(fieldStations)
      .where(eq(fieldStations.code, deviceCode(code)))
    if (!station) throw new Outcome(0, '没有找到这台设备，请核对设备码')
    if (station.userId && station.userId !== request.user) throw new Outcome(0, taken)
    return station
  })

const positionIn = ({ ghLng, ghLat }: { ghLng: string; ghLat: string }) => ({
  longitude: degrees(ghLng),
  latitude: degrees(ghLat),
})

function readPlot(fields: Received<PlotFields>) {
  const name = limited(fields.deviceName, 30)
  // The fields arrive as text, so the crop's number is compared as text. What is stored as plantId
  // comes from the matching crop, not from the request.
  const crop = nineCrops.find(({ fieldPlantId }) => String(fieldPlantId) === fields.fieldPlantId)
  if (!name) throw new SpokenRefusal(0, '请输入青畴名称')
  const area = amount(fields.fieldYield, { from: 0.001, below: 1_000_000, refusal: wrongArea })
  if (!crop) throw new SpokenRefusal(0, '请选择种植作物')
  return {
    name,
    area,
    address: limited(fields.fieldAddress, 200),
    plantId: crop.fieldPlantId,
    plantName: fields.fieldPlantName,
  }
}
